/*
 * Decides whether an island is covered by its lock, and which animation and text explain the lock.
 * Initialize ties it to one island. After that CheckBundleData works out the state from progress,
 * bundles and network, while the bundle events move it between waiting, loading, error and open.
 * The canvas alpha is the real record of being locked: the other methods set it to 0 or 1, and
 * UpdateLockState then copies it to the lock object and the island's tint, so it has to run after
 * each change.
 */
#include "game/meta/map/islands/MainMapIslandLoading.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/islands/MainMapIsland.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/currencyshop/InfoButtonControl.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/platform/Device.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

void MainMapIslandLoading::OnCreated() {
  islandCanvas->alpha = 0;
  UpdateLockState();
}

void MainMapIslandLoading::OnEnabled() {
  AssetBundleManager::onBundleLoading.Add(this, &MainMapIslandLoading::OnBundleLoadProgress);
  AssetBundleManager::onBundleLoadStarted.Add(this, &MainMapIslandLoading::OnBundleLoadStarted);
  AssetBundleManager::onBundleLoadError.Add(this, &MainMapIslandLoading::OnBundleLoadError);
  AssetBundleManager::onBundleUpdated.Add(this, &MainMapIslandLoading::OnBundleLoaded);
  // Bundles may have arrived while this was off and not listening, so the state is worked out
  // afresh. Before Initialize this does nothing.
  RecheckAnimationState();
}

void MainMapIslandLoading::OnDisabled() {
  AssetBundleManager::onBundleLoading.Remove(this, &MainMapIslandLoading::OnBundleLoadProgress);
  AssetBundleManager::onBundleLoadStarted.Remove(this, &MainMapIslandLoading::OnBundleLoadStarted);
  AssetBundleManager::onBundleLoadError.Remove(this, &MainMapIslandLoading::OnBundleLoadError);
  AssetBundleManager::onBundleUpdated.Remove(this, &MainMapIslandLoading::OnBundleLoaded);
}

void MainMapIslandLoading::Initialize(Ref<MainMapIsland> island) {
  // Only the first island counts; later calls change nothing.
  if (relatedIsland) return;
  relatedIsland = island;
  islandData = island->islandData;
  bundleType = AssetBundleManager::GetTypeByIsland(islandData);
  bool needsBundle = islandData->bundleData && !islandData->splitToBundle;
  bool needsMode = islandData->company == IslandCompany::Tank && !TankModeManager::IsTankModeAvailable;
  // An island with no island before it, no bundle of its own to wait for and no mode to unlock is
  // open at once, with both flags set to true.
  if (islandData->relatedFromIsland || needsBundle || needsMode) {
    CheckBundleData();
  } else {
    islandCanvas->alpha = 0;
    previousCompleted = bundleLoaded = true;
  }
  UpdateLockState();
}

bool MainMapIslandLoading::IsPreviousIslandCompleted() const {
  Ref<MapIslandData> before = islandData->relatedFromIsland;
  // With no island before it, an island counts as ready, except that the tank's also needs its
  // mode. Otherwise one star or more in the last level of the island before is enough.
  if (!before) return islandData->company != IslandCompany::Tank || TankModeManager::IsTankModeAvailable;
  return Logic::Global::DataManager::instance->GetLevelStatistics(before->GetAbsoluteLastLevelIndex()) > 0;
}

bool MainMapIslandLoading::IsUnblocked() const {
  // An island with splitToBundle needs only the one before it; the others also need their season
  // loaded.
  return previousCompleted && (islandData->splitToBundle || AssetBundleManager::Instance().IsSeasonLoaded(islandData));
}

void MainMapIslandLoading::CheckBundleData() {
  // Locked is assumed first, and the alpha drops back to 0 only where everything is ready.
  islandCanvas->alpha = 1;
  bool comesLater = islandData == MapIslandContainer::Instance().newSeason;
  previousCompleted = comesLater || IsPreviousIslandCompleted();
  // Plays the animation without touching state, which is why OnLockedClick tests for the new
  // season by itself.
  if (comesLater) return animatorController->Play("Locked");
  bundleLoaded = AssetBundleManager::Instance().IsBundleLoaded(bundleType);
  if (previousCompleted && AssetBundleManager::Instance().IsSeasonLoaded(islandData))
    islandCanvas->alpha = 0;
  else if (!previousCompleted || bundleLoaded)
    Show(AnimationState::LockedPrevious);
  else
    Show(Device::HasNetwork() ? AnimationState::Waiting : AnimationState::Error);
}

void MainMapIslandLoading::RecheckAnimationState() {
  if (!relatedIsland || islandData == MapIslandContainer::Instance().summer) return;
  CheckBundleData();
  Show(state);
  UpdateLockState();
}

void MainMapIslandLoading::Show(AnimationState next) {
  state = next;
  // Animator states are played by the enumerator's text, so renaming one changes what is played.
  // LockedPrevious has no animation of its own and borrows "Locked".
  animatorController->Play(state == AnimationState::LockedPrevious ? "Locked" : ToText(state));
}

void MainMapIslandLoading::UpdateLockState() {
  bool isLocked = islandCanvas->alpha > 0.5f;
  lock->SetActive(isLocked);
  // relatedIsland is still null when OnCreated calls this. A locked island is darkened to 40
  // percent in each colour channel but stays opaque.
  if (relatedIsland) relatedIsland->SetSpriteRenderersTint(isLocked ? Color{0.4f, 0.4f, 0.4f, 1} : Color{1, 1, 1, 1});
}

void MainMapIslandLoading::OnBundleLoadStarted(AssetBundleType type) {
  // A start is handled as progress 0. Once loading, it is ignored, so a repeated start does not
  // empty the bar.
  if (state != AnimationState::Loading) OnBundleLoadProgress(type, 0);
}

void MainMapIslandLoading::OnBundleLoadProgress(AssetBundleType type, float progress) {
  if (!IsAwaited(type)) return;
  if (state != AnimationState::Loading) {
    // The open panel explains the state that is now being left, so it closes before the new one
    // shows.
    infoControl->ClosePanel();
    Show(AnimationState::Loading);
  }
  loadingBar->fill = progress;
}

void MainMapIslandLoading::OnBundleLoadError(AssetBundleType type) {
  if (type != bundleType || state == AnimationState::Error) return;
  infoControl->ClosePanel();
  Show(AnimationState::Error);
  loadingBar->fill = 0;
}

void MainMapIslandLoading::OnBundleLoaded() {
  if (bundleType == AssetBundleType::NONE || !previousCompleted) return;
  // The event names no bundle, so the manager is asked about this one. Once true, the flag stays
  // true.
  bundleLoaded |= AssetBundleManager::Instance().IsBundleLoaded(bundleType);
  if (AssetBundleManager::Instance().IsSeasonLoaded(islandData)) {
    islandCanvas->alpha = 0;
    infoControl->ClosePanel();
    relatedIsland->SetStickmanAnimation();
  } else if (bundleLoaded) {
    Show(AnimationState::LockedPrevious);
    infoControl->ClosePanel();
  }
  UpdateLockState();
}

void MainMapIslandLoading::OnLockedClick() {
  // Indexed by the value of AnimationState, so the order must match the enum: Waiting takes the
  // first text and LockedPrevious the last, "BundleText_1".
  constexpr const char* reasons[] = {"BundleText_2", "BundleText_3", "BundleText_4", "ComingLater", "BundleText_1"};
  bool comesLater = islandData == MapIslandContainer::Instance().newSeason &&
                    (previousCompleted || relatedIsland->blockedForComingLater);
  // Locked is also the starting state, so without this test its "ComingLater" text would appear on
  // islands that are not the coming season.
  if (state == AnimationState::Locked && !comesLater) return;
  infoControl->SetInfoText(LocalizationManager::GetTextByKey(reasons[static_cast<int>(state)]));
  infoControl->ShowPanel();
}
