/*
 * Chooses one advert-related offer at a time and starts its countdown when it is fetched for
 * showing. AdWatched chooses by adverts counted, CanForceShowItem by the campaign day; both leave
 * the choice in itemToShow, and GetItemToShow begins its run through ItemShowed. Since every offer
 * grants the same doubling of money, buying one withdraws them all.
 */
#include "game/monetisation/offers/PaywallAdIAPLogic.h"

#include "game/data/progress/DataManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/offers/CampaignDay.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/services/saves/AutosavegameManager.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::IAP {

namespace {
// Stands in for a missing show date, so an offer whose rest is shorter than a month needn't wait.
DateTime MonthAgo() { return Calendar::Now().AddMonths(-1); }
}  // namespace

void PaywallAdIAPLogic::OnEnabled() {
  Subscriptions::subscriptionPurchased.Add(this, &PaywallAdIAPLogic::OnSubscriptionPurchased);
  PaywallLogic::OnEnabled();
}

void PaywallAdIAPLogic::OnDisabled() {
  Subscriptions::subscriptionPurchased.Remove(this, &PaywallAdIAPLogic::OnSubscriptionPurchased);
  PaywallLogic::OnDisabled();
}

void PaywallAdIAPLogic::ReadSaveData() {
  const std::string complaint = "Error in paywall ad IAP =>";
  for (int index = 0; index < GetItemCount(); index++) DebugLog(FormatFixed("Checking {0} item", index));
  itemReceived.Read(GetItemCount(), complaint, true);
  itemExpired.Read(GetItemCount(), complaint, true);
  if (!Saved::Has(LastShowedDate)) Saved::SetText(LastShowedDate, MonthAgo().ToStored());
  std::optional<DateTime> lastShow = DateTime::FromStored(Saved::GetText(LastShowedDate));
  if (!lastShow) GameMessages::Warn(complaint + LastShowedDate + " is no date");
  // Storage holds one date, which all offers share after a restart. If it can't be read, the
  // present time is used and each offer waits its full rest.
  itemShowDates.assign(iapItems.size(), lastShow.value_or(Calendar::Now()));
  // Counts of adverts are not saved, so they start from 0 in each run of the game.
  adsShowCount.assign(iapItems.size(), 0);
  run.Read(GetItemCount());
}

void PaywallAdIAPLogic::AdWatched(AdsType adsType) {
  int level = Global::DataManager::instance->LastOpenedLevel;
  // Stops at the first offer chosen. While one is chosen, adverts are not counted for any.
  for (int index = 0; index < GetItemCount() && !itemToShow; index++) {
    // CountAdvert stands last because it changes the count: closed offers and those not meant for
    // this level must not collect adverts.
    if (!IsOpen(index) || !iapItems[index]->Covers(level) || !CountAdvert(index, adsType)) continue;
    itemToShow = iapItems[index];
    DebugLog("New item selected => " + ToText(itemToShow->purchaseType));
  }
}

bool PaywallAdIAPLogic::CountAdvert(int index, AdsType adsType) {
  const PaywallAdIAPData& offer = *iapItems[index];
  TimeSpan rest = TimeSpan::FromSeconds(offer.delayToNextShow.TotalSeconds());
  // One that was shown while the clock was ahead has had it.
  if (Calendar::BringBack(itemShowDates[index])) itemShowDates[index] = Calendar::Now() - rest;
  // With a rest of 3600 seconds and a showing 1200 seconds ago, the advert is not counted at all.
  if ((Calendar::Now() - itemShowDates[index]).TotalSeconds() < rest.TotalSeconds()) {
    DebugLog("Timer not expired for " + ToText(offer.purchaseType));
    return false;
  }
  // The kind is tested first, so other adverts don't raise the count. With adsToActivate at 3, the
  // third matching advert chooses the offer.
  return adsType == offer.adsType && ++adsShowCount[index] >= offer.adsToActivate;
}

bool PaywallAdIAPLogic::CanForceShowItem() {
  // A running countdown keeps its offer: either that one is due on this day, or nothing is forced.
  if (IsTimerActive()) {
    std::optional<int> running = IndexOf(itemToShow);
    return running && IsDueInThisLevel(*running);
  }
  LoggedChoice();
  // Skipped if adverts have already chosen an offer, which then counts as ready to show.
  for (int index = 0; index < GetItemCount() && !itemToShow; index++)
    if (IsDueInThisLevel(index)) itemToShow = iapItems[index];
  return static_cast<bool>(itemToShow);
}

bool PaywallAdIAPLogic::IsDueInThisLevel(int index) const {
  std::optional<int> day = CampaignDay();
  // Outside the campaign there is no day, so nothing is due.
  return day && IsOpen(index) && iapItems[index]->CanBeShownInLevel(*day);
}

// More than a getter: without an active timer it records the showing and starts the countdown.
Ref<PaywallAdIAPData> PaywallAdIAPLogic::GetItemToShow() {
  if (itemToShow && !IsTimerActive()) {
    LoggedChoice();
    ItemShowed();
  }
  return itemToShow;
}

void PaywallAdIAPLogic::ItemShowed() {
  if (!itemToShow) return;
  // Stands before the timer check, so a repeated showing during the run also uses up its level.
  if (std::optional<int> day = CampaignDay()) itemToShow->ShownInLevel(*day);
  if (IsTimerActive()) return;
  // Reached only when a run begins, so later showings in the same run don't lengthen the rest.
  if (std::optional<int> index = IndexOf(itemToShow)) SetShowDate(*index, Calendar::Now());
  BeginRun();
}

void PaywallAdIAPLogic::OnItemPurchaseComplete(const std::string& purchaseId, bool autoRestore) {
  std::optional<int> bought = UnreceivedIndexOf(purchaseId);
  if (!bought) return;
  ReceiveReward(*bought, autoRestore, false);
  for (int index = 0; index < GetItemCount(); index++) Withdraw(index);
}

void PaywallAdIAPLogic::ReceiveReward(int itemIndex, bool autoRestore, bool) {
  if (!IsListed(itemIndex))
    return Dev::Logger::LogError(FormatFixed("There is no paywall ad IAP for {0} block", itemIndex));
  PurchaseType type = iapItems[itemIndex]->purchaseType;
  DebugLog(FormatFixed("Receive reward for {0} item => {1}", itemIndex, ToText(type)));
  Global::DataManager::instance->BuyMoneyDoubling();
  itemReceived.Set(itemIndex, 1);
  Withdraw(itemIndex);
  // Buying an offer other than the chosen one leaves the choice alone here.
  if (IsChosen(itemIndex)) DropChoice();
  Guarded("purchase", [&] { purchaseCompleted(type); });
  // Saves after the grant, the states and the listeners, for restored purchases too.
  AutosavegameManager::Instance().SaveGame();
  if (!autoRestore) GameMessages::PaywallAdIAP_ReceiveReward(ToText(type));
}

void PaywallAdIAPLogic::CheckItemsToBlock() {
  // Once the player has the doubling, no offer has anything left to sell.
  if (Global::DataManager::instance->GetMoneyDoubling() != 1) return;
  for (int index = 0; index < GetItemCount(); index++) Withdraw(index);
  if (IndexOf(itemToShow)) TimerElapsed();
}

void PaywallAdIAPLogic::ForceStopTimer() {
  StopCountdown();
  CheckItemsToBlock();
  PaywallLogic::ForceStopTimer();
}

void PaywallAdIAPLogic::OnSubscriptionPurchased(PurchaseType) {
  // Any subscription ends the chosen offer, whatever its type.
  if (itemToShow) TimerElapsed();
}

void PaywallAdIAPLogic::SetItemExpiredState(int index, int state) {
  // Skips the write to storage when nothing changes.
  if (itemExpired[index] != state) itemExpired.Set(index, state);
}

void PaywallAdIAPLogic::SetShowDate(int index, DateTime date) {
  itemShowDates[index] = date;
  // All offers write to the same key, so the latest call decides what a restart reads.
  Saved::SetText(LastShowedDate, date.ToStored());
}

// A saved game gets a date for each offer, unlike the single one in storage.
std::vector<std::string> PaywallAdIAPLogic::GetAllShowDates() const {
  std::vector<std::string> dates;
  for (DateTime date : itemShowDates) dates.push_back(date.ToStored());
  return dates;
}

void PaywallAdIAPLogic::OnGameSaveLoad(const std::vector<int>& newStates, const std::vector<int>& newExpired,
                                       const std::vector<std::string>& newShowed, int showedIndex,
                                       const std::string& showedDate) {
  adsShowCount.assign(iapItems.size(), 0);
  for (int index = 0; index < GetItemCount(); index++) {
    itemReceived.Set(index, OfferStates::EntryOf(newStates, index));
    // The received state is set just before, so a bought offer is closed even if the save doesn't
    // list it as expired.
    SetItemExpiredState(index, IsBought(index) ? 1 : OfferStates::EntryOf(newExpired, index));
    // An older save may have fewer dates; the empty text becomes a month ago without a complaint.
    std::string shown = index < std::ssize(newShowed) ? newShowed[index] : "";
    SetShowDate(index, OfferRun::ImportedDate(shown, MonthAgo(), "Error in reading paywall ad date 1"));
  }
  ImportRun(showedIndex, showedDate, "Error in reading paywall ad date 2");
  // Comes last, so that it can close the imported run as well if the doubling is already owned.
  CheckItemsToBlock();
}

}  // namespace Logic::IAP
