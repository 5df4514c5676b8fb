/*
 * Follows one bundle type from waiting through loading or error until it has arrived, and drives a
 * bar, a caption, an animator and a canvas group to match. ActivateHandle sets the starting
 * picture, either from OnStart or later by hand. After that the manager's events move it on, and
 * events for another type or after arrival are dropped. bundleLoaded is the switch that ends the
 * reaction to events, and BundleUpdateStarted can clear it again for an update.
 */
#include "game/core/events/EventManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/widgets/BundleWidget.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
// The bar and the caption of one bundle, shown until that has arrived.
class BundleLoadingHandle : public BundleWidget {
 public:
  Ref<Animator> animatorController;  // may be missing
  Ref<Text> handleDescription;
  Ref<Image> loadingBar;  // one of these two
  Ref<Slider> loadingSlider;
  Ref<CanvasGroup> handleCanvasGroup;
  AssetBundleType bundleType = AssetBundleType::NONE;
  bool autoActivation = true, canBeSilentlyLoaded = false, fadeEffect = false, updateChecking = false;
  float effectDuration = 0.25f;
  FIELDS(BundleLoadingHandle, BundleWidget, animatorController, handleDescription, loadingBar, loadingSlider,
         handleCanvasGroup, bundleType, autoActivation, canBeSilentlyLoaded, fadeEffect, updateChecking, effectDuration)

  void ActivateHandle();
  void ManualActivation();
  void BundleUpdateStarted(AssetBundleType type);
  void OverrideBundleType(AssetBundleType type) { bundleType = type; }
  void SetBarAmount(float amount);
  void SetCanvasGroupState(int shown) { ShowGroup(handleCanvasGroup, shown == 1); }
  void SetLoadingCanvasState(int shown);
  void SetHandleState(AnimationState next);
  void CheckSilentLoading();
  void RefreshLocalization();

  void OnBundleLoadStarted(AssetBundleType type) override { Begin(type, AnimationState::Loading); }
  void OnBundleLoadProgress(AssetBundleType type, float progress) override;
  void OnBundleLoadError(AssetBundleType type) override { Begin(type, AnimationState::Error); }
  void OnBundleLoaded() override;

  void OnCreated() override { SetCanvasGroupState(0); }
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Begin(AssetBundleType type, AnimationState next);

  bool bundleLoaded = false, silentLoadingSet = false, needActivateHandle = false;
};

void BundleLoadingHandle::OnEnabled() {
  // The base adds the four loading events; these two come on top and must be removed again in
  // OnDisabled.
  BundleWidget::OnEnabled();
  AssetBundleManager::onPlayerBundleCheckingStarted.Add(this, &BundleLoadingHandle::ManualActivation);
  EventManager::languageChange.Add(this, &BundleLoadingHandle::RefreshLocalization);
}

void BundleLoadingHandle::OnDisabled() {
  BundleWidget::OnDisabled();
  AssetBundleManager::onPlayerBundleCheckingStarted.Remove(this, &BundleLoadingHandle::ManualActivation);
  EventManager::languageChange.Remove(this, &BundleLoadingHandle::RefreshLocalization);
}

void BundleLoadingHandle::OnStart() {
  // Without autoActivation the handle stays hidden until ActivateHandle is called, which
  // ManualActivation does for PLAYER.
  if (!autoActivation) return;
  SetBarAmount(0);
  ActivateHandle();
}

void BundleLoadingHandle::ActivateHandle() {
  // Set before the early returns, because CheckSilentLoading does nothing until activation has
  // been asked for.
  needActivateHandle = true;
  if (bundleType == AssetBundleType::NONE) return SetCanvasGroupState(0);
  // While checking for updates, a bundle that is already there does not count as loaded, so later
  // events still get through.
  bundleLoaded = !updateChecking && HasArrived(bundleType);
  if (bundleLoaded) return SetCanvasGroupState(0);
  if (updateChecking)
    SetCanvasGroupState(0);
  else if (!canBeSilentlyLoaded)
    SetLoadingCanvasState(1);
  SetHandleState(AnimationState::Waiting);
}

void BundleLoadingHandle::ManualActivation() {
  // A handle with autoActivation is left out, as OnStart has already activated it.
  if (!autoActivation && bundleType == AssetBundleType::PLAYER) ActivateHandle();
}

void BundleLoadingHandle::BundleUpdateStarted(AssetBundleType type) {
  if (!updateChecking || type != bundleType) return;
  SetBarAmount(0);
  // An update can start before any activation, so the flag is set here too.
  needActivateHandle = true;
  if (!canBeSilentlyLoaded) SetLoadingCanvasState(1);
  // Clears an earlier arrival; otherwise Begin and OnBundleLoadProgress would ignore the events of
  // the update.
  bundleLoaded = false;
  SetHandleState(AnimationState::Waiting);
}

void BundleLoadingHandle::SetBarAmount(float amount) {
  // The image takes precedence when both are set, and the slider then stays untouched.
  if (loadingBar)
    loadingBar->fill = amount;
  else if (loadingSlider)
    loadingSlider->SetValue(amount);
  else
    Log::Error("There is no image to show progress!");
}

void BundleLoadingHandle::SetLoadingCanvasState(int shown) {
  fadeEffect ? FadeGroup(handleCanvasGroup, shown == 1, effectDuration) : SetCanvasGroupState(shown);
}

void BundleLoadingHandle::SetHandleState(AnimationState next) {
  EnterState(next, animatorController);
  // The caption is built from the state, so it has to follow EnterState.
  RefreshLocalization();
}

void BundleLoadingHandle::RefreshLocalization() { handleDescription->text = StateCaption(); }

void BundleLoadingHandle::CheckSilentLoading() {
  if (silentLoadingSet || !needActivateHandle || bundleType != AssetBundleType::PLAYER) return;
  // Set before the entry is looked up, so the decision is tried once even if there is no entry.
  silentLoadingSet = true;
  // The entry's own setting overrides canBeSilentlyLoaded here, and can show a hidden group or
  // hide a shown one.
  if (const auto* entry = AssetBundleManager::Instance().GetTargetBundle(bundleType))
    SetLoadingCanvasState(entry->SilentLoad() ? 0 : 1);
}

void BundleLoadingHandle::Begin(AssetBundleType type, AnimationState next) {
  // A repeated start or error stops here, so it neither replays the animation nor throws the bar
  // back to 0.
  if (type != bundleType || bundleLoaded || state == next) return;
  CheckSilentLoading();
  SetHandleState(next);
  SetBarAmount(0);
}

void BundleLoadingHandle::OnBundleLoadProgress(AssetBundleType type, float progress) {
  if (type != bundleType || bundleLoaded) return;
  // Progress may come without a start event or after an error. The bar then goes straight to the
  // reported value, without the reset that Begin makes.
  if (state != AnimationState::Loading) SetHandleState(AnimationState::Loading);
  CheckSilentLoading();
  SetBarAmount(progress);
}

void BundleLoadingHandle::OnBundleLoaded() {
  // The event carries no type, so the handle asks for itself whether its own bundle is there. A
  // true answer also means that the manager exists, which the next check relies on.
  if (bundleLoaded || !HasArrived(bundleType)) return;
  // For PLAYER a loaded bundle is not enough: the handle stays up until the manager also reports
  // the target one as loaded.
  if (bundleType == AssetBundleType::PLAYER && !AssetBundleManager::instance->IsTargetPlayerBundleLoaded(bundleType))
    return;
  bundleLoaded = true;
  SetLoadingCanvasState(0);
}
}  // namespace UICanvas::Window
