#include "game/ui/level/windows/UILevelModeContinuationPropose.h"

#include "game/data/records/offers/LevelModeContinuationSettings.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"

void UILevelModeContinuationPropose::OnCreated() {
  AContinuationPropose::OnCreated();
  applyByAd->clicked.Add(this, &Self::WatchAd);
  Opened.Add(Ref(this), [this](IWindow&) { Start_Ads::RewardedAdLoaded.Add(this, &Self::RewarderAdLoadedHandler); });
  Closed.Add(Ref(this), [this](IWindow&) { Start_Ads::RewardedAdLoaded.Remove(this, &Self::RewarderAdLoadedHandler); });
}

void UILevelModeContinuationPropose::Initialize(Ref<LevelModeContinuationSettings> settings, bool allowAd,
                                                Action onApply, Action onDiscard) {
  if (!settings) throw std::invalid_argument("settings");
  allowWatchAd = allowAd;
  Offer(settings->currency, settings->price, std::move(onApply), std::move(onDiscard));
}

void UILevelModeContinuationPropose::SetupButtons() {
  bool byAdvert = allowWatchAd && GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
  applyByAd->object.SetActive(byAdvert);
  applyByCurrencyToggleable->object.SetActive(!byAdvert);
  AContinuationPropose::SetupButtons();
}

void UILevelModeContinuationPropose::ReportPurchase(Model::CurrencyType currency, int cost) {
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased("LevelContinue", "Continue", cost, currency);
}

void UILevelModeContinuationPropose::WatchAd() {
  if (isAnswered || std::exchange(isWatching, true)) return;
  ClickSoundPlay();
  RaycastBlocker().ActivationStack.Activate(Id());
  auto onReward = [self = Ref(this)] {
    if (self) self->ApplySoon();
  };
  GamePurchaseManager::instance->ShowRewardedAd(onReward, [self = Ref(this)] {
    if (!self) return;
    self->isWatching = false;
    self->SetupButtons();
    self->RaycastBlocker().ActivationStack.TryDeactivate(self->Id());
  });
}

// A back key that is meant for the advert does not decline.
void UILevelModeContinuationPropose::InternalBack() {
  if (!isWatching) Discard();
}
