/*
 * Runs limited offers of rookie packs, one at a time, from the start date to purchase or expiry.
 * At launch the saved states are read first, and then an unfinished offer is resumed or expired;
 * FindNewPack begins another when the campaign day allows. PutOnOffer sets the item and starts the
 * countdown, and both TimerExpired and ReceiveReward end in TakeOffOffer. Received and expired
 * states are kept by a pack's place in packItems, so changing the order there gives saved states
 * to other packs.
 */
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"

#include "game/core/util/Logger.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offers/CampaignDay.h"
#include "game/monetisation/rookiepacks/RookiePackData.h"
#include "game/services/saves/AutosavegameManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::IAP::RookiePack {

Routine RookiePacksLogic::Launch() {
  ReadSaveData();
  co_await Seconds(0.1f);
  CheckRookiePack();
}

void RookiePacksLogic::ReadSaveData() {
  itemRewardReceived.Read(GetItemCount(), "Something wrong in read received rookie pack =>", false);
  itemRewardExpired.Read(GetItemCount(), "Something wrong in read expired rookie pack", false);
}

// The end date is worked out again from the saved start, so time spent outside the game counts
// against the offer.
void RookiePacksLogic::CheckRookiePack() {
  DebugLog("Start check");
  DebugLog(Saved::Has(PPRookiePackLastShowed) ? "Check is here 1" : "Check is here 2");
  run.Read(GetItemCount());
  if (!run.Exists()) return;
  if (Calendar::Now() < EndDate()) return PutOnOffer();
  SetItemExpiredState(run.Index(), 1);
  DebugLog("Timer expired");
}

bool RookiePacksLogic::FindNewPack() {
  std::optional<int> day = CampaignDay();
  // Both are tested because loading a saved game clears the run's index while an item may still be
  // on offer.
  if (itemToShow || run.Exists() || !day) return false;
  for (int index = 0; index < GetItemCount(); index++) {
    if (!CanStart(index) || !std::ranges::count(packItems[index]->levelsToShow, *day)) continue;
    // This ends the search instead of passing on to the next pack: the first one due keeps its
    // turn until the bundle is loaded.
    if (packItems[index]->requireBundle && !playerBundleLoaded) return false;
    // The run must begin before PutOnOffer, which takes the pack and the end date from it.
    run.Begin(index);
    forceWindowPassed = false;
    PutOnOffer();
    return true;
  }
  return false;
}

bool RookiePacksLogic::CanStart(int index) const {
  if (!packItems[index]) {
    GameMessages::Warn(FormatFixed("There is no rookie pack setted for {0}", index));
    return false;
  }
  if (itemRewardReceived[index] != 1 && itemRewardExpired[index] != 1) return true;
  DebugLog(FormatFixed("Rookie pack {0} is already received or expired", ToText(packItems[index]->purchaseType)));
  return false;
}

// Needs a run that exists and a filled place in packItems, since both are used without a test.
DateTime RookiePacksLogic::EndDate() const {
  return run.StartDate().AddSeconds(packItems[run.Index()]->packDuration.TotalSeconds());
}

void RookiePacksLogic::PutOnOffer() {
  itemToShow = packItems[run.Index()];
  StartTimer(EndDate());
  DebugLog("Start rookie pack timer");
}

void RookiePacksLogic::TakeOffOffer() {
  ForceStopTimer();
  itemToShow = nullptr;
}

// FindNewPack is true just for the call that begins an offer, so a later call during the same
// offer gives false.
bool RookiePacksLogic::CanForceShowWindow() {
  return FindNewPack() && CanShowItem() && countdown.IsRunning() && !forceWindowPassed;
}

bool RookiePacksLogic::CanShowItem() const {
  return GetItemToShow() && (!itemToShow->requireBundle || playerBundleLoaded);
}

Ref<RookiePackData> RookiePacksLogic::GetItemToShow() const {
  DebugLog(itemToShow ? "Item " + itemToShow->Name() + " can be showed" : "No item can be showed");
  return itemToShow;
}

void RookiePacksLogic::WindowShowed() {
  if (!itemToShow) return;
  Saved::SetText(PPForcedType, ToText(itemToShow->purchaseType));
  forceWindowPassed = true;
}

// The type is matched against packId, not purchaseType. The jewels are taken before ReceiveReward,
// so the save made in there holds both the payment and the goods.
void RookiePacksLogic::TryPurchaseItem(const std::string& type) {
  constexpr auto jewel = Model::CurrencyType::Jewel;
  int index = 0;
  if (!TryTypeToIndex(type, index) || itemRewardReceived[index] == 1) return;
  int cost = packItems[index]->costInJewels;
  if (!GameCurrencyManager::Instance().CheckCurrency(jewel, cost)) return;
  GameCurrencyManager::Instance().SubtractCurrency(jewel, cost);
  ReceiveReward(index);
  Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased("RookiePack", "Packs", cost, jewel);
}

bool RookiePacksLogic::IsItemReceived(const std::string& type) const {
  int index = 0;
  if (TryTypeToIndex(type, index)) return itemRewardReceived[index] == 1;
  Dev::Logger::LogError("There is no rookie pack for " + type + " type");
  return false;
}

bool RookiePacksLogic::TryTypeToIndex(const std::string& type, int& index) const {
  for (index = 0; index < GetItemCount(); index++)
    if (packItems[index] && packItems[index]->packId == type) return true;
  GameMessages::SendMessage("There is no index for " + type, false, false);
  // Zero is also a valid place, so callers must go by the result and not by the index.
  index = 0;
  return false;
}

void RookiePacksLogic::ReceiveReward(int itemIndex) {
  if (itemIndex < 0 || itemIndex >= GetItemCount())
    return Dev::Logger::LogError(FormatFixed("There is no paywall IAP for {0} block", itemIndex));
  const RookiePackData& pack = *packItems[itemIndex];
  DebugLog(FormatFixed("Receive reward for {0} item => {1}", itemIndex, pack.packId));
  for (const auto& good : pack.Items()) GamePrizeHelper::ReceiveReward(good.item, true, true, false, 1);
  // Marking the pack as received also marks it as expired and clears the run. The countdown is
  // then stopped before listeners hear of the purchase, so they find no offer left.
  SetItemReceivedState(itemIndex, 1);
  TakeOffOffer();
  purchaseCompleted(pack.packId);
  AutosavegameManager::Instance().SaveGame();
  RecheckOtherOffers();
  AutosavegameManager::Instance().SmartSaveGame();
  PackAnalytic::RookiePack_ReceiveReward(pack.packId);
}

void RookiePacksLogic::StartTimer(DateTime endDate) {
  // PutOnOffer has to set the item before it calls this, or the timer is refused. A running
  // countdown is kept and not replaced.
  if (!itemToShow || countdown.IsRunning()) return DebugLog("Can't start another timer");
  countdown = StartRoutine(CountDown(endDate));
}

Routine RookiePacksLogic::CountDown(DateTime endDate) {
  currentTimeSpan = endDate - Calendar::Now();
  while (currentTimeSpan > TimeSpan()) {
    co_await RealSeconds(1);
    // The second date is the latest end that gives no more time than the last tick did: with 60
    // seconds left then, it is one minute from now, even if the clock has been put back an hour.
    Calendar::BringBack(endDate, Calendar::Now() + currentTimeSpan);
    // Held at zero, so listeners are not given a negative time when the end is passed between two
    // ticks.
    currentTimeSpan = std::max(endDate - Calendar::Now(), TimeSpan());
    timerChanged(currentTimeSpan);
  }
  currentTimeSpan = {};
  TimerExpired();
}

void RookiePacksLogic::TimerExpired() {
  // Listeners are told while the item is still set, so they can ask which pack ran out. Its place
  // is then found by packId, because the run's index may have been cleared by a loaded game.
  timerElapsed();
  if (int index = 0; itemToShow && TryTypeToIndex(itemToShow->packId, index)) SetItemExpiredState(index, 1);
  TakeOffOffer();
}

std::string RookiePacksLogic::TimerText(TimeSpan left) {
  // Days are folded into the hours: 2 days and 1 hour give 49.
  return Format("{0:D2}:{1:D2}:{2:D2}", left.Days() * 24 + left.Hours(), left.Minutes(), left.Seconds());
}

void RookiePacksLogic::SetItemExpiredState(int index, int state) {
  // An unchanged state returns before the reset, so setting it again does not disturb a run in
  // progress.
  if (itemRewardExpired[index] == state) return;
  itemRewardExpired.Set(index, state);
  ResetRookieIndex();
}

// The run's index is cleared whatever the state is, even when a pack is set to not received.
void RookiePacksLogic::SetItemReceivedState(int index, int state) {
  itemRewardReceived.Set(index, state);
  if (state == 1) SetItemExpiredState(index, 1);
  ResetRookieIndex();
}

void RookiePacksLogic::ResetRookieIndex() {
  DebugLog("Reset rookie index");
  run.SetIndex(OfferRun::none);
}

void RookiePacksLogic::OnSaveGameLoad(const std::vector<int>& newStates, const std::vector<int>& newExpired,
                                      const std::string& startDate) {
  for (int index = 0; index < GetItemCount(); index++) {
    // The received state goes first, because the next line reads it: a pack that was bought stays
    // expired, whatever the loaded list says.
    SetItemReceivedState(index, OfferStates::EntryOf(newStates, index));
    SetItemExpiredState(index, itemRewardReceived[index] == 1 ? 1 : OfferStates::EntryOf(newExpired, index));
    ExpireIfOutgrown(index);
    // An offer already on display is withdrawn only if the loaded game has used up that very pack;
    // otherwise its countdown goes on.
    if (itemRewardExpired[index] == 1 && itemToShow == packItems[index]) TakeOffOffer();
  }
  run.SetStartDate(
      OfferRun::ImportedDate(startDate, Calendar::Now(), "Error in reading rookie pack date =>" + startDate));
}

void RookiePacksLogic::ExpireIfOutgrown(int index) {
  int day = packItems[index] ? packItems[index]->cloudSaveBlockLevel : 0;
  DebugLog(FormatFixed("Check {0} for expiring => {1}", index, day));
  // Days count from 1 and the statistics from 0, so day 8 looks up entry 7. An empty place in
  // packItems gives day 0 and is left alone.
  if (day == 0 || Global::DataManager::instance->GetLevelStatistics(day - 1) <= 0) return;
  DebugLog(FormatFixed("Item {0} is expired due to level {1} check", index, day));
  SetItemExpiredState(index, 1);
}

}  // namespace Logic::IAP::RookiePack
