/*
 * Declares the display for a single bundle, whose type and manner of appearing are set in its
 * fields. The public methods start it or switch its parts, while the overrides take in the
 * manager's events and pass starts and errors to Begin.
 */
#pragma once
#include "game/services/bundles/widgets/BundleWidget.h"

class Image;
class Slider;
class Text;

namespace UICanvas::Window {
// The bar and the caption of one bundle, shown until that has arrived.
class BundleLoadingHandle : public BundleWidget {
 public:
  Ref<Animator> animatorController;  // may be missing
  Ref<Text> handleDescription;
  Ref<Image> loadingBar;  // one of these two
  Ref<Slider> loadingSlider;
  Ref<CanvasGroup> handleCanvasGroup;
  // NONE keeps the group hidden on activation. OverrideBundleType just stores the new type, so
  // call it before ActivateHandle.
  AssetBundleType bundleType = AssetBundleType::NONE;
  // canBeSilentlyLoaded keeps activation from showing the group; CheckSilentLoading may show it
  // later, for PLAYER alone. updateChecking hides it until BundleUpdateStarted is called with the
  // same type.
  bool autoActivation = true, canBeSilentlyLoaded = false, fadeEffect = false, updateChecking = false;
  float effectDuration = 0.25f;
  FIELDS(BundleLoadingHandle, BundleWidget, animatorController, handleDescription, loadingBar, loadingSlider,
         handleCanvasGroup, bundleType, autoActivation, canBeSilentlyLoaded, fadeEffect, updateChecking, effectDuration)

  void ActivateHandle();
  void ManualActivation();
  void BundleUpdateStarted(AssetBundleType type);
  void OverrideBundleType(AssetBundleType type) { bundleType = type; }
  void SetBarAmount(float amount);
  // Exactly 1 shows the group; any other number hides it.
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
}  // namespace UICanvas::Window
