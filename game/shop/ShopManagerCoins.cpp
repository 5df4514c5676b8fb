// Once a visit, the shop offers gold for watching an advert.
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/widgets/RewardedAdRewardsSettings.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/rating/RamChecker.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/currencyshop/UIDonationPanelReward.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopPopupPanel.h"
#include "game/shop/info/ShopInfoControl.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/math/Random.h"

namespace {
// Runs the shop's offer of gold for watching an advert. StartCoinsPropose launches the
// ProposeCoins routine, which waits, shows the panel and closes it again unless the player takes
// the offer first through TakeCoinsReward. The advert's reward then reaches RewardCallback while
// the shop still exists, or PayForAdvert directly when it doesn't. Two flags tie these together:
// proposeEnded marks the offer as over, and proposeClicked marks an advert that was asked for and
// not yet settled.
bool IsAdvertLoaded() { return GamePurchaseManager::instance->CheckAdStatus(); }

int ProposedGold() { return RewardedAdRewardsSettings::Instance().ShopAd(); }

// The player may have left the shop, where the reward's window would show it.
void PayForAdvert(int gold) {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
  // Works through global managers alone, so it can pay even after the shop object is gone.
  Logic::Global::DataManager::instance->AddMoney(gold, true);
  GameMessages::ShopReward(gold);
  Logic::Global::AchievementManager::instance->AchievementProgress(AchievementType::AddWatch,
                                                                   AchievementRegion::AllGame, 1);
  DodIrAreZezuzuvirIrarar::AdWatched("Shop", gold);
  DodIrAreZezuzuvirIrarar::CurrencyEarned(Model::CurrencyType::Gold, gold, false);
  Analytics::Reward_ad(Analytics::RewardedAdSource::Shop, gold);
}
}  // namespace

void ShopManager::StartCoinsPropose() {
  if (Logic::Additional::RamChecker::CanShowAds()) coinsPropose = StartRoutine(ProposeCoins());
  coinsProposePanel->ShowOffer(ProposedGold());
}

Routine ShopManager::ProposeCoins() {
  int secondsLeft = Random::Shared().Range(15, 81);
  co_await Until(&IsAdvertLoaded);
  while (secondsLeft >= 1) {
    co_await RealSeconds(1);
    // Only seconds spent outside the info window and the donation panel count. A draw of 20 with 5
    // seconds spent in the info window takes 25 rounds.
    if (!infoControl->IsShowed && !IsDonatePanelOpen()) secondsLeft--;
  }
  // The advert seen before the countdown may no longer be available, so it is checked again right
  // before the offer appears.
  co_await Until(&IsAdvertLoaded);
  SoundsManager::PlaySound("ShowShopProposeFreeCoins");
  coinsProposePanel->ShowPanel();
  co_await Seconds(5);
  // A pause that was set and lifted within the five seconds adds nothing; one still set here keeps
  // the panel open until it is lifted.
  co_await While([this] { return proposeTimerPause; });
  CloseCoinsPropose();
}

void ShopManager::TakeCoinsReward() {
  // Refuses a closed offer and a second tap while the first advert is pending.
  if (proposeEnded || proposeClicked) return;
  proposeClicked = true;
  OnAdStarted();
  auto reward = [shop = Ref(this)] { shop ? shop->RewardCallback(true) : PayForAdvert(ProposedGold()); };
  GamePurchaseManager::instance->ShowRewardedAd(reward, [shop = Ref(this)] {
    if (!shop) return;
    shop->proposeClicked = false;
    shop->OnAdClosed();
  });
}

// An offer that was closed meanwhile pays all the same.
void ShopManager::RewardCallback(bool) {
  // The click is a ticket for one payment: exchange clears it, so a repeated callback pays
  // nothing.
  if (!std::exchange(proposeClicked, false)) return;
  CloseCoinsPropose();
  int gold = ProposedGold();
  // The counter waits for the coins to fly in from the window.
  if (auto counter = CurrencyPanels::Gold()) counter->SetAutoRefresh(false);
  PayForAdvert(gold);
  WindowManager::CreateWindowImmediate(WindowHandler::UIDonationPanelReward,
                                       [gold](auto& window) { window.Setup(Model::CurrencyType::Gold, gold, {}); });
}

void ShopManager::CloseCoinsPropose() {
  // Both the routine's end and the reward come here; only the first call stops the routine and
  // hides the panel.
  if (std::exchange(proposeEnded, true)) return;
  coinsPropose.Stop();
  coinsProposePanel->HidePanel();
}
