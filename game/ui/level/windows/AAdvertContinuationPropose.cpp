#include "game/ui/level/windows/AAdvertContinuationPropose.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"

void AAdvertContinuationPropose::OnCreated() {
  AContinuationPropose::OnCreated();
  applyByAd->clicked.Add(this, &Self::WatchAd);
  Opened.Add(Ref(this), [this](IWindow&) { Start_Ads::RewardedAdLoaded.Add(this, &Self::RewarderAdLoadedHandler); });
  Closed.Add(Ref(this), [this](IWindow&) { Start_Ads::RewardedAdLoaded.Remove(this, &Self::RewarderAdLoadedHandler); });
}

bool AAdvertContinuationPropose::IsAdvertReady() {
  return GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
}

void AAdvertContinuationPropose::ShowAdvert(Action reward) {
  isWatching = true;
  ClickSoundPlay();
  RaycastBlocker().ActivationStack.Activate(Id());
  auto onReward = [self = Ref(this), reward = std::move(reward)] {
    if (self) reward();
  };
  GamePurchaseManager::instance->ShowRewardedAd(onReward, [self = Ref(this)] {
    if (!self) return;
    self->isWatching = false;
    if (!self->isAnswered) self->SetupButtons();  // else the price would show while the window closes
    self->answers.Begin(TapRest::dear);  // the price may have taken the advert's place under a finger that taps on
    self->RaycastBlocker().ActivationStack.TryDeactivate(self->Id());
  });
}

// A back key that is meant for the advert does not decline.
void AAdvertContinuationPropose::InternalBack() {
  if (!isWatching) Discard();
}
