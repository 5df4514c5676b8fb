/*
 * Offers gold for a rewarded advert. While the cell is enabled, two events from the purchase
 * manager keep its button current: waiting brings the time left, and loading brings a full refresh
 * through UpdateButton. A click hands the manager two callbacks, Pay for the reward and a second
 * one that refreshes the button.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/meta/map/widgets/RewardedAdRewardsSettings.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/rating/RamChecker.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/canvas/graphics/Text.h"

// Gold for watching an advert to its end.
class DonationPanelAdGoldItem : public DonationPanelContentItem {
 public:
  Ref<Text> buttonText;
  FIELDS(DonationPanelAdGoldItem, DonationPanelContentItem, buttonText)

  bool CanShow() override;
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnItemButtonClicked() override;

 private:
  static void Pay();
  void UpdateButton();
  void ShowCooldown(const std::string& timeLeft);
};

void DonationPanelAdGoldItem::OnEnabled() {
  // Relies on OnPrepare having run before, since that hides the count label and SetCount brings it
  // back.
  SetCount("+" + std::to_string(RewardedAdRewardsSettings::Instance().DonatePanelAd()));
  GamePurchaseManager::adWaiting.Add(this, &Self::ShowCooldown);
  GamePurchaseManager::adLoaded.Add(this, &Self::UpdateButton);
}

void DonationPanelAdGoldItem::OnDisabled() {
  GamePurchaseManager::adWaiting.Remove(this, &Self::ShowCooldown);
  GamePurchaseManager::adLoaded.Remove(this, &Self::UpdateButton);
}

bool DonationPanelAdGoldItem::CanShow() {
  return DonationPanelContentItem::CanShow() && Logic::Additional::RamChecker::CanShowAds();
}

void DonationPanelAdGoldItem::ShowItem() {
  object.SetActive(CanShow());
  UpdateButton();
}

void DonationPanelAdGoldItem::OnItemButtonClicked() {
  // The second callback tests its Ref first, as the cell may be gone by the time the advert
  // answers.
  GamePurchaseManager::Instance().ShowRewardedAd(&Pay, [self = Ref(this)] {
    if (self) self->UpdateButton();
  });
}

// Needs no cell: the reward may come when the shop is gone.
void DonationPanelAdGoldItem::Pay() {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  // Read once, so that the amount granted, presented and reported is the same.
  int gold = RewardedAdRewardsSettings::Instance().DonatePanelAd();
  // Must come before AddMoney, or the gold counter would show the new sum ahead of the reward
  // window. PresentReward hands that window the release.
  SetRefreshState(Model::CurrencyType::Gold, true);
  Logic::Global::DataManager::instance->AddMoney(gold, true);
  PresentReward(Model::CurrencyType::Gold, gold);
  Logic::Global::AchievementManager::Instance().PauseWatchAddAchievementProgress(gold);
  EventManager::TriggerEvent(GameEventType::ON_GOLD_FORCE_REFRESH);
  Start_Ads::instance->Start_TimerRewADS();
  Analytics::Reward_ad(Analytics::RewardedAdSource::DonatePanel, gold);
}

void DonationPanelAdGoldItem::UpdateButton() {
  GamePurchaseManager& adverts = GamePurchaseManager::Instance();
  // One answer decides both whether the button can be pressed and what it says, so the two can't
  // disagree.
  bool isReady = adverts.CheckDonationAdStatus();
  itemButton->SetInteractable(isReady);
  buttonText->text = isReady ? LocalizationManager::GetTextByKey("WatchAD") : adverts.GetCurrentTimerStatus();
}

void DonationPanelAdGoldItem::ShowCooldown(const std::string& timeLeft) { buttonText->text = timeLeft; }
