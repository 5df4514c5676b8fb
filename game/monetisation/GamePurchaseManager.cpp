/*
 * Shows rewarded adverts and hands out their rewards by one of two routes. ShowRewardedAd stores
 * the caller's action for OnRewardEarned to run; RewardRequest stores none, and
 * RewardVideoCompleted then picks a receiver by the active scene. Arm sets isRewardClaimed, which
 * keeps the routes apart. Close callbacks wait in a list until EndRequests runs them.
 */
#include "game/monetisation/GamePurchaseManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/text/LocalizationManager.h"
#include "game/economy/achievements/UIAchievementsWindow.h"
#include "game/economy/daily/UIDailyReward.h"
#include "game/economy/daily/UIDailyRewardCalendar.h"
#include "game/modes/endless/windows/UINewSingleLostWindow.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/currencyshop/DonationPanel.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offerwindows/UISpecialOffer.h"
#include "game/shop/ShopManager.h"
#include "game/ui/level/windows/UILostWindow.h"
#include "runtime/Log.h"

namespace {
constexpr float noticeDelay = 0.1f;
constexpr float latestRewardAfterClose = 1;

void CountDoublingAdvert() { IAPStoreManager::instance->paywallAdIap->AdWatched(Logic::IAP::AdsType::RewardedX2); }

void RewardCurrencyShop() {
  DonationPanel::instance->RewardVideoCallback(true);
  Start_Ads::instance->Start_TimerRewADS();
}

// Only the first window found gets the reward, so the order of the checks decides when several
// exist. The special offer is the one that does not count as a doubling advert.
void RewardInMainMenu() {
  using namespace UICanvas::Window;
  if (UIDailyReward::instance) {
    UIDailyReward::instance->MultiplierVideoReward(true);
    CountDoublingAdvert();
  } else if (UIAchievementsWindow::instance) {
    UIAchievementsWindow::instance->RewardVideoCallback();
    CountDoublingAdvert();
  } else if (UISpecialOffer::instance) {
    UISpecialOffer::instance->RewardVideoCallback();
  } else if (UIDailyRewardCalendar::instance) {
    UIDailyRewardCalendar::instance->AdCallback(true);
    CountDoublingAdvert();
  }
  // Runs after every branch, even if no window was found.
  EventManager::wheelFortuneSpin();
}

void RewardInEndlessMode() {
  // The currency shop goes before the loss windows, so a reward earned while both exist belongs to
  // the shop.
  if (DonationPanel::instance) return RewardCurrencyShop();
  if (auto endlessLoss = UI::SingleMode::UINewSingleLostWindow::instance) {
    endlessLoss->DoubleVideoReward();
    CountDoublingAdvert();
  } else if (auto loss = UICanvas::Window::UILostWindow::instance) {
    loss->DoubleVideoReward(true);
    CountDoublingAdvert();
  }
}

void RewardInShop() {
  Ref<ShopManager> shop = ShopManager::instance;
  // A clicked proposal wins over the currency shop. Further down, message 4 means that the shop
  // exists and 5 that it does not.
  if (shop && shop->ProposeClicked()) return shop->RewardCallback(true);
  if (DonationPanel::instance) return RewardCurrencyShop();
  GameMessages::Warn(shop ? "There is no reward video source => 4" : "There is no reward video source => 5");
}
}  // namespace

void GamePurchaseManager::OnStart() {
  CheckSupporterPackInitial();
  Start_Ads::RewardEarned.Add(this, &GamePurchaseManager::OnRewardEarned);
  Start_Ads::RewardedAdClosed.Add(this, &GamePurchaseManager::OnAdClosed);
  Start_Ads::FailedToShow.Add(this, &GamePurchaseManager::OnNothingShown);
}

void GamePurchaseManager::Register(Ref<IRewardedCallback> callback) {
  // Removing first keeps one entry for each callback and moves a repeated one to the end, where
  // RouteReward looks.
  Unregister(callback);
  callbacks.push_back(callback);
}

void GamePurchaseManager::Unregister(Ref<IRewardedCallback> callback) {
  // Entries that have become null go too, so a call with null just sweeps the list.
  std::erase_if(callbacks, [&](Ref<IRewardedCallback> known) { return !known || known.Get() == callback.Get(); });
}

void GamePurchaseManager::ShowRewardedAd(std::function<void()> onReward, std::function<void()> onClosed) {
  // Stored before the check, so that the caller hears of the close even when no advert can be
  // shown.
  if (onClosed) waitingForClose.push_back(std::move(onClosed));
  if (CheckAdStatus()) {
    // Armed before the advert is shown, so that events raised during that call find the action in
    // place.
    Arm(std::move(onReward));
    isAdvertOpen = true;
    Start_Ads::instance->ShowRewardVideo();
  } else if (!isAdvertOpen) {  // else a second finger has asked, and the advert of the first runs on
    EndRequests();             // the reward of an earlier advert may still come
  }
}

void GamePurchaseManager::RewardRequest(bool fromDonate) {
  if (!(fromDonate ? CheckDonationAdStatus() : CheckAdStatus())) return;
  // With no action isRewardClaimed is false, which leaves the reward to RouteReward. An earlier
  // action still waiting is dropped.
  Arm(nullptr);
  Start_Ads::instance->ShowRewardVideo();
}

bool GamePurchaseManager::CheckAdStatus() const {
  return Start_Ads::instance && Start_Ads::instance->RewardVideoIsLoaded();
}

bool GamePurchaseManager::CheckDonationAdStatus() const {
  // CheckAdStatus has to come first, as it makes sure that the instance exists.
  return CheckAdStatus() && !Start_Ads::instance->RewardTimerActive();
}

std::string GamePurchaseManager::GetCurrentTimerStatus() const {
  if (Start_Ads::instance->RewardTimerActive()) return Start_Ads::instance->TimerText();
  return LocalizationManager::GetTextByKey("LoadingText") + "...";
}

void GamePurchaseManager::ADLoadedCallback() {
  CallAfter(noticeDelay, Clock::Real, this, [] { adLoaded(); });
}

void GamePurchaseManager::AdStartedCallback() {
  CallAfter(noticeDelay, Clock::Real, this, [] { adStarted(); });
}

void GamePurchaseManager::RewardedAdClosed() {
  CallAfter(noticeDelay, Clock::Real, this, [] {
    // Looked up after the delay, so the window and scene of that moment count.
    auto offer = UICanvas::Window::UISpecialOffer::instance;
    if (offer && (IsActiveScene(SceneIndex::MainScene) || IsActiveScene(SceneIndex::LevelScene)))
      offer->RewardedAdClosedCallback();
  });
}

void GamePurchaseManager::RewardVideoCompleted() {
  ADLoadedCallback();
  // The flag outlives the action, so a claimed reward is not routed a second time, whichever event
  // comes first.
  if (!isRewardClaimed) RouteReward();
}

void GamePurchaseManager::Arm(std::function<void()> action) {
  onRewardEarned = std::move(action);
  isRewardClaimed = onRewardEarned != nullptr;
  // A wait left from the previous advert would otherwise clear the new action when it ran out.
  adClosedCallbackRestorer.Kill();
}

void GamePurchaseManager::OnRewardEarned() {
  // The member is emptied before the action runs, so a repeated event pays nothing, and an action
  // that asks for another advert can arm it.
  if (auto action = std::exchange(onRewardEarned, nullptr)) Guarded("advert", action);
  adClosedCallbackRestorer.Complete();
}

// Some networks tell of the reward only after the close. The caller's window stays blocked until then: a player who
// has moved on gets nothing from it.
void GamePurchaseManager::OnAdClosed() {
  // No action left means that it has been run or that none was stored, so there is nothing to wait
  // for.
  if (!onRewardEarned) return EndRequests();
  adClosedCallbackRestorer.Kill();
  adClosedCallbackRestorer = CallAfter(latestRewardAfterClose, Clock::Real, this, [this] {
    // From here a late reward finds no action: one that comes 0.4 after the close is still paid,
    // one at 1.5 is not.
    onRewardEarned = nullptr;
    EndRequests();
  });
}

void GamePurchaseManager::OnNothingShown() {
  // Drops the action and stops a running wait, so that the requests are not ended again by the
  // timer.
  Arm(nullptr);
  EndRequests();
}

void GamePurchaseManager::EndRequests() {
  isAdvertOpen = false;
  // The list is emptied before the first call, so a callback that asks for a new advert adds to a
  // fresh list, not to the one being walked.
  for (const std::function<void()>& onClosed : std::exchange(waitingForClose, {})) Guarded("advert", onClosed);
}

void GamePurchaseManager::RouteReward() {
  const std::string scene = Scenes::Active().Name();
  if (scene == "MainScene") return RewardInMainMenu();
  if (scene == "SingleScene") return RewardInEndlessMode();
  if (scene == "ShopScene") return RewardInShop();
  if (scene == "LevelScene" || scene == "TankMode" || scene == "ChristmasLevelScene") {
    Unregister(nullptr);  // those that are gone
    // Only the callback registered last is rewarded.
    if (!callbacks.empty()) callbacks.back()->AdRewarded();
  } else if (scene != "MultiplayerScene") {
    GameMessages::Warn("There is no reward video source => 6");
  }
}
