#include "game/services/bundles/widgets/BundleLoadingHandle.h"

#include "game/core/events/EventManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
void BundleLoadingHandle::OnEnabled() {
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
  if (!autoActivation) return;
  SetBarAmount(0);
  ActivateHandle();
}

void BundleLoadingHandle::ActivateHandle() {
  needActivateHandle = true;
  if (bundleType == AssetBundleType::NONE) return SetCanvasGroupState(0);
  bundleLoaded = !updateChecking && HasArrived(bundleType);
  if (bundleLoaded) return SetCanvasGroupState(0);
  if (updateChecking)
    SetCanvasGroupState(0);
  else if (!canBeSilentlyLoaded)
    SetLoadingCanvasState(1);
  SetHandleState(AnimationState::Waiting);
}

void BundleLoadingHandle::ManualActivation() {
  if (!autoActivation && bundleType == AssetBundleType::PLAYER) ActivateHandle();
}

void BundleLoadingHandle::BundleUpdateStarted(AssetBundleType type) {
  if (!updateChecking || type != bundleType) return;
  SetBarAmount(0);
  needActivateHandle = true;
  if (!canBeSilentlyLoaded) SetLoadingCanvasState(1);
  bundleLoaded = false;
  SetHandleState(AnimationState::Waiting);
}

void BundleLoadingHandle::SetBarAmount(float amount) {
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
  RefreshLocalization();
}

void BundleLoadingHandle::RefreshLocalization() { handleDescription->text = StateCaption(); }

void BundleLoadingHandle::CheckSilentLoading() {
  if (silentLoadingSet || !needActivateHandle || bundleType != AssetBundleType::PLAYER) return;
  silentLoadingSet = true;
  if (const auto* entry = AssetBundleManager::Instance().GetTargetBundle(bundleType))
    SetLoadingCanvasState(entry->SilentLoad() ? 0 : 1);
}

void BundleLoadingHandle::Begin(AssetBundleType type, AnimationState next) {
  if (type != bundleType || bundleLoaded || state == next) return;
  CheckSilentLoading();
  SetHandleState(next);
  SetBarAmount(0);
}

void BundleLoadingHandle::OnBundleLoadProgress(AssetBundleType type, float progress) {
  if (type != bundleType || bundleLoaded) return;
  if (state != AnimationState::Loading) SetHandleState(AnimationState::Loading);
  CheckSilentLoading();
  SetBarAmount(progress);
}

void BundleLoadingHandle::OnBundleLoaded() {
  if (bundleLoaded || !HasArrived(bundleType)) return;
  if (bundleType == AssetBundleType::PLAYER && !AssetBundleManager::instance->IsTargetPlayerBundleLoaded(bundleType))
    return;
  bundleLoaded = true;
  SetLoadingCanvasState(0);
}
}  // namespace UICanvas::Window
