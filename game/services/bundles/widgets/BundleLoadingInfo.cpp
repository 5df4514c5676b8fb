/*
 * Keeps a good locked until its bundle has arrived, with a bar and an info panel to tell how far
 * it is. Initialize sets the type and checks it at once, and each enabling checks again, since
 * events are missed while disabled. Arrival leads to Unlock from any of these paths.
 */
#include "game/services/bundles/widgets/BundleLoadingInfo.h"

#include "game/data/records/AssetBundleType.h"
#include "game/monetisation/currencyshop/InfoButtonControl.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/platform/Device.h"

namespace Logic::Additional::AssetBundles {
void BundleLoadingInfo::OnCreated() {
  state = AnimationState::Locked;
  itemCanvasGroup->alpha = 0;
}

void BundleLoadingInfo::OnEnabled() {
  BundleWidget::OnEnabled();
  RecheckAnimationState();
}

void BundleLoadingInfo::Initialize(AssetBundleType type) {
  bundleType = type;
  // A good without a bundle has nothing to wait for and is unlocked straight away.
  bundleLoaded = type == AssetBundleType::NONE;
  bundleLoaded ? Unlock() : CheckBundleData();
}

void BundleLoadingInfo::CheckBundleData() {
  bundleLoaded = HasArrived(bundleType);
  if (bundleLoaded) return Unlock();
  itemCanvasGroup->alpha = 1;
  isLocked = true;  // a cell may have shown another good before
  // Without a network the player sees the error at once; a later start or progress event moves it
  // to Loading.
  EnterState(Device::HasNetwork() ? AnimationState::Waiting : AnimationState::Error, animatorController);
}

void BundleLoadingInfo::Unlock() {
  itemCanvasGroup->alpha = 0;
  isLocked = false;
  infoControl->ClosePanel();
}

void BundleLoadingInfo::RecheckAnimationState() {
  // Being enabled before Initialize must not lock or unlock anything.
  if (bundleType == AssetBundleType::NONE) return;
  CheckBundleData();
  EnterState(state, animatorController);
}

void BundleLoadingInfo::OnLockedClick() {
  // In the Locked state the panel keeps whatever text it already has.
  if (state != AnimationState::Locked) infoControl->SetInfoText(StateCaption());
  infoControl->ShowPanel();
}

void BundleLoadingInfo::Begin(AssetBundleType type, AnimationState next) {
  if (type != bundleType || bundleLoaded || state == next) return;
  // An open panel would still show the caption of the old state.
  infoControl->ClosePanel();
  EnterState(next, animatorController);
  loadingBar->fill = 0;
}

void BundleLoadingInfo::OnBundleLoadProgress(AssetBundleType type, float progress) {
  // Does nothing when already Loading, so the reset to 0 happens just on entry and the fill below
  // then sets the real value.
  Begin(type, AnimationState::Loading);
  if (type == bundleType && !bundleLoaded) loadingBar->fill = progress;
}

void BundleLoadingInfo::OnBundleLoaded() {
  if (bundleLoaded || !HasArrived(bundleType)) return;
  bundleLoaded = true;
  Unlock();
}
}  // namespace Logic::Additional::AssetBundles
