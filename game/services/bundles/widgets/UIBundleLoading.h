/*
 * Declares the combined display for a list of bundles. The public fields choose the bundles and
 * how the bar appears; the private ones hold the outcome of Initialize, on which the event
 * handlers depend.
 */
#pragma once
#include "game/services/bundles/widgets/BundleWidget.h"

class Text;

namespace UICanvas::Window {
class UIBundleLoadingReceiver;

// One bar for several of the player's bundles, shown until the last has arrived.
class UIBundleLoading : public BundleWidget {
 public:
  std::vector<AssetBundleType> targetBundles;
  // Permits silence but does not force it: each missing bundle must be silent by its own entry
  // too.
  bool supportSilentLoad = false;
  bool showOnlyAtLock = false;  // only while the start waits for them
  bool useFadeEffect = false;
  float effectDuration = 0.25f;
  Ref<CanvasGroup> group;
  // Gets each bar value, including the 0 from OnCreated, so it must be set before then.
  Ref<UIBundleLoadingReceiver> receiver;
  Ref<Text> caption;
  Ref<Animator> animator;  // may be missing
  FIELDS(UIBundleLoading, BundleWidget, targetBundles, supportSilentLoad, showOnlyAtLock, useFadeEffect, effectDuration,
         group, receiver, caption, animator)

  void Initialize();
  void SetBarValue(float value);
  void SetGroupState(bool shown) { ShowGroup(group, shown); }
  // Without the effect the group switches at once and its touch settings change with it.
  void StartEffect(bool show) { useFadeEffect ? FadeGroup(group, show, effectDuration) : SetGroupState(show); }
  void SetHandleState(AnimationState next);
  void UpdateCaption();

  void OnBundleLoadStarted(AssetBundleType type) override;
  void OnBundleLoadProgress(AssetBundleType type, float progress) override;
  void OnBundleLoadError(AssetBundleType type) override;
  void OnBundleLoaded() override;

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { Initialize(); }
  void OnDisabled() override;

 private:
  bool IsFollowing() const { return isInitialized && !silentLoad && !missing.empty(); }
  bool Follows(AssetBundleType type) const;
  void ShowProgress(float ofCurrent);

  // silentLoad is worked out in Initialize and means nothing before isInitialized is true.
  bool isInitialized = false, silentLoad = false;
  // Filled once by Initialize, then only shortened as bundles arrive.
  std::vector<AssetBundleType> missing;
  int targetLoadCount = 0;  // missing at first
};
}  // namespace UICanvas::Window
