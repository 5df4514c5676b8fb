/*
 * Declares the lock over an island together with the small state machine behind it. The public
 * methods are for the map and the island, while the private handlers answer bundle events and
 * reach the animator through Show. What is known so far is cached in two flags, one for the island
 * before and one for the bundle.
 */
#pragma once
#include "game/data/records/AssetBundleType.h"
#include "runtime/object/Component.h"

class Animator;
class CanvasGroup;
class Image;
class MainMapIsland;
class MapIslandData;
namespace View::Shop::Donation {
class InfoButtonControl;
}

// The lock over an island. It stays until the island before is finished and this one's bundle has arrived.
class MainMapIslandLoading : public Component {
 public:
  // The order matters: the texts in OnLockedClick are picked by these values.
  INNER_ENUM(AnimationState, Waiting, Loading, Error, Locked, LockedPrevious)

  Ref<Animator> animatorController;
  Ref<Image> loadingBar;
  Ref<View::Shop::Donation::InfoButtonControl> infoControl;
  Ref<CanvasGroup> islandCanvas;
  Ref<SceneObject> lock;
  FIELDS(MainMapIslandLoading, Component, animatorController, loadingBar, infoControl, islandCanvas, lock)

  void Initialize(Ref<MainMapIsland> island);
  bool IsUnblocked() const;
  void OnLockedClick();
  void CheckBundleData();
  void RecheckAnimationState();
  void UpdateLockState();
  // Virtual so that an island can drop or replace the condition on the one before it.
  virtual bool IsPreviousIslandCompleted() const;

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Show(AnimationState next);
  // Progress matters only for this island's bundle, and only while that bundle is the last thing
  // missing.
  bool IsAwaited(AssetBundleType type) const { return type == bundleType && previousCompleted && !bundleLoaded; }
  void OnBundleLoadStarted(AssetBundleType type);
  void OnBundleLoadProgress(AssetBundleType type, float progress);
  void OnBundleLoadError(AssetBundleType type);
  void OnBundleLoaded();

  Ref<MainMapIsland> relatedIsland;
  Ref<MapIslandData> islandData;
  AssetBundleType bundleType = AssetBundleType::NONE;
  bool previousCompleted = false, bundleLoaded = false;
  AnimationState state = AnimationState::Locked;
};
