/*
 * Declares a lock that a shop cell can query and click while it follows one bundle. Initialize
 * must come first to give it a type; from then on, enabling and the manager's events keep it up to
 * date.
 */
#pragma once
#include "game/data/records/AssetBundleType.h"
#include "game/services/bundles/widgets/BundleWidget.h"

class Image;
namespace View::Shop::Donation {
class InfoButtonControl;
}

namespace Logic::Additional::AssetBundles {
// The lock over a good whose drawings have yet to arrive.
class BundleLoadingInfo : public BundleWidget {
 public:
  Ref<Animator> animatorController;
  Ref<Image> loadingBar;
  Ref<::View::Shop::Donation::InfoButtonControl> infoControl;
  Ref<CanvasGroup> itemCanvasGroup;
  FIELDS(BundleLoadingInfo, BundleWidget, animatorController, loadingBar, infoControl, itemCanvasGroup)

  bool IsLocked() const { return isLocked; }
  // Also true after Initialize with NONE, where there is no bundle to load.
  bool IsBundleLoaded() const { return bundleLoaded; }
  void Initialize(AssetBundleType type);
  void OnLockedClick();
  // Lifts the lock without touching bundleLoaded, so a later CheckBundleData can lock again if the
  // bundle is still missing.
  void Unlock();
  void CheckBundleData();
  void RecheckAnimationState();

  void OnBundleLoadStarted(AssetBundleType type) override { Begin(type, AnimationState::Loading); }
  void OnBundleLoadProgress(AssetBundleType type, float progress) override;
  void OnBundleLoadError(AssetBundleType type) override { Begin(type, AnimationState::Error); }
  void OnBundleLoaded() override;

  void OnCreated() override;
  void OnEnabled() override;

 private:
  void Begin(AssetBundleType type, AnimationState next);

  AssetBundleType bundleType = AssetBundleType::NONE;
  // Locked from the start, so a cell cannot pass as unlocked before Initialize has run.
  bool bundleLoaded = false, isLocked = true;
};
}  // namespace Logic::Additional::AssetBundles
