/*
 * Runs one starter pack at a time, from its day in the campaign until it is bought or its time is
 * over. Launch reads the saved states and resumes or ends the last run; later FindNewPack begins a
 * run, and PutOnOffer sets itemToShow and the countdown. The saved run holds a pack's index and
 * start date, and while it exists FindNewPack starts no other. Purchase and expiry both set the
 * expired mark, which CanStart refuses.
 */
#include "game/monetisation/offers/SpecialPackIAPLogic.h"

#include "game/data/progress/DataManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offers/CampaignDay.h"
#include "game/services/saves/AutosavegameManager.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::IAP {

Routine SpecialPackIAPLogic::Launch() {
  // The received and expired marks must be loaded before CheckStarterPack, which decides by them
  // whether the last run goes on.
  ReadSaveData();
  co_await Seconds(0.1f);
  CheckStarterPack();
}

void SpecialPackIAPLogic::ReadSaveData() {
  itemReceived.Read(GetItemCount(), "Something wrong in read received special pack =>", false);
  itemRewardExpired.Read(GetItemCount(), "Something wrong in read expired special pack", false);
  lastForcedType = Saved::GetText(PPForcedType);
}

void SpecialPackIAPLogic::CheckStarterPack() {
  DebugLog("Start check");
  DebugLog(Saved::Has(PPStarterPackLastShowed) ? "Check is here 1" : "Check is here 2");
  run.Read(GetItemCount());
  if (!run.Exists()) return;
  int index = run.Index();
  const SpecialStarterPackIAPData& pack = *iapItems[index];
  // The time runs on while the game is closed. A pack of 3600 seconds begun at 10:00 still has
  // time at 10:59, but none at 11:00 sharp.
  bool hasTime = Calendar::Now() < run.StartDate().AddSeconds(pack.starterPackDuration.TotalSeconds());
  if (hasTime && !pack.lockedForShowing && !IsBought(index)) return PutOnOffer(index);
  DebugLog(hasTime ? "Pack is locked for showing" : "Timer expired");
  // A pack that has been locked or bought since ends here too, even with time left.
  SetItemExpiredState(index, 1);
  ResetStarterIndex(index);  // also when it was over before
}

bool SpecialPackIAPLogic::CanForceShowWindow() {
  // With an offer already up the answer is false, so the window is forced only for a pack that
  // this very call starts. A pack resumed at launch does not force it.
  if (itemToShow) return false;
  FindNewPack();
  return CanShowItem() && IsTimerActive() && !forceWindowPassed;
}

void SpecialPackIAPLogic::FindNewPack() {
  std::optional<int> day = CampaignDay();
  if (!playerBundleLoaded || itemToShow || run.Exists() || !day) return;
  for (int index = 0; index < GetItemCount(); index++) {
    // The first pack in list order that may start and matches the day wins; later matches wait
    // until no run exists.
    if (!CanStart(index) || iapItems[index]->blockedUntilLevel != *day) continue;
    // Begin comes before PutOnOffer, which works out the end from the run's start date.
    run.Begin(index);
    forceWindowPassed = false;
    return PutOnOffer(index);
  }
}

bool SpecialPackIAPLogic::CanStart(int index) const {
  Ref<SpecialStarterPackIAPData> pack = iapItems[index];
  // An empty slot in the list is warned about and skipped, so FindNewPack may read the pack's
  // fields once this returns true.
  if (!pack)
    GameMessages::Warn(FormatFixed("There is no starter pack setted for {0}", index));
  else if (pack->lockedForShowing)
    DebugLog(FormatFixed("Starter pack {0} is locked for showing", ToText(pack->purchaseType)));
  else if (IsBought(index) || itemRewardExpired[index] == 1)
    DebugLog(FormatFixed("Starter pack {0} is already received or expired", ToText(pack->purchaseType)));
  else
    return true;
  return false;
}

void SpecialPackIAPLogic::PutOnOffer(int index) {
  itemToShow = iapItems[index];
  starterPackActive = true;
  DebugLog("Start starter pack timer");
  // Counted from the saved start, not from now, so a resumed offer gets just the time it had left.
  StartTimer(run.StartDate().AddSeconds(itemToShow->starterPackDuration.TotalSeconds()));
}

// Leaves the expired mark alone; callers set it beforehand, or the pack could be started again.
void SpecialPackIAPLogic::TakeOffOffer() {
  itemToShow = nullptr;
  ForceStopTimer();
}

void SpecialPackIAPLogic::StartTimer(DateTime endDate) {
  if (!itemToShow || IsTimerActive()) return DebugLog("Can't start another timer");
  StartCountdown(endDate);
}

void SpecialPackIAPLogic::TimerExpired() {
  ForceStopTimer();
  // Listeners are told while itemToShow is still set, so they can see which pack ended. It is
  // cleared last, because IndexOf needs it to find the pack to mark.
  timerElapsed();
  if (std::optional<int> index = IndexOf(itemToShow); index && starterPackActive) SetItemExpiredState(*index, 1);
  itemToShow = nullptr;
}

void SpecialPackIAPLogic::WindowShowed() {
  if (!itemToShow) return;
  lastForcedType = ToText(itemToShow->purchaseType);
  Saved::SetText(PPForcedType, lastForcedType);
  // Stays set until FindNewPack starts another pack.
  forceWindowPassed = true;
}

void SpecialPackIAPLogic::BuySpecialPackIAP(PurchaseType type) {
  mainIAPLogic->BuySpecialPackIAP(type);
  userClickOnPurchase = true;
}

void SpecialPackIAPLogic::ReceiveReward(int itemIndex, bool autoRestore, bool equipPurchase) {
  if (!IsListed(itemIndex))
    return Dev::Logger::LogError(FormatFixed("There is no paywall IAP for {0} block", itemIndex));
  const SpecialStarterPackIAPData& pack = *iapItems[itemIndex];
  std::string product = ToText(pack.purchaseType);
  DebugLog(FormatFixed("Receive reward for {0} item => {1}", itemIndex, product));
  for (const SpecialPackIAPData::SpecialPackIAPItem& entry : pack.Items())
    GamePrizeHelper::ReceiveReward(entry.item, MayEquip(equipPurchase), !autoRestore, autoRestore, 1);
  // Comes before the listeners and the save, so that both see the pack as owned. It also marks the
  // pack expired and clears the saved index of a starter pack.
  SetItemReceivedState(itemIndex, 1);
  TakeOffOffer();

  Guarded("purchase", [&] { purchaseCompleted(pack.purchaseType); });
  AutosavegameManager::Instance().SaveGame();
  // A restored purchase still grants the rewards, notifies listeners and is saved; it skips the
  // analytics messages and the second save.
  if (!autoRestore) {
    GameMessages::SpecialPackAP_DayFromStart(product);
    GameMessages::SpecialPackIAP_ReceiveReward(product);
    RookiePack::PackAnalytic::StarterPack_ReceiveReward(product);
  }
  RecheckOtherOffers();
  if (!autoRestore) AutosavegameManager::Instance().SmartSaveGame();
}

bool SpecialPackIAPLogic::TryTypeToIndex(PurchaseType type, int& index) const {
  if (!Sells(type)) GameMessages::SendMessage(FormatFixed("There is no index for {0}", ToText(type)), false, false);
  // The fallback index is 0, which is also a real pack's index, so callers must go by the returned
  // bool.
  return Unpack(IndexOf(type), index, 0);
}

void SpecialPackIAPLogic::SetItemExpiredState(int index, int state) {
  // An unchanged state returns before the run is reset, which is why CheckStarterPack and
  // SetItemReceivedState also call ResetStarterIndex themselves.
  if (itemRewardExpired[index] == state) return;
  itemRewardExpired.Set(index, state);
  ResetStarterIndex(index);
}

void SpecialPackIAPLogic::SetItemReceivedState(int index, int state) {
  itemReceived.Set(index, state);
  // Received implies expired, while a state of 0 leaves the expired mark as it was.
  if (state == 1) SetItemExpiredState(index, 1);
  ResetStarterIndex(index);
}

void SpecialPackIAPLogic::ResetStarterIndex(int index) {
  if (!iapItems[index] || !iapItems[index]->isStarterPack || !run.Exists()) return;
  DebugLog("Reset starter index");
  run.SetIndex(OfferRun::none);
}

void SpecialPackIAPLogic::OnSaveGameLoad(const std::vector<int>& newStates, const std::vector<int>& newExpired,
                                         const std::string& startDate) {
  for (int index = 0; index < GetItemCount(); index++) {
    SetItemReceivedState(index, OfferStates::EntryOf(newStates, index));
    // Ownership outranks the imported list: a bought pack is expired whatever newExpired says.
    SetItemExpiredState(index, IsBought(index) ? 1 : OfferStates::EntryOf(newExpired, index));
    if (IsBought(index) && IsChosen(index)) TakeOffOffer();  // or he could pay for it again, and get nothing
  }
  run.SetStartDate(
      OfferRun::ImportedDate(startDate, Calendar::Now(), "Error in reading special pack date =>" + startDate));
  // A pass of its own after the import, since the loop above would overwrite an expiry set
  // earlier.
  for (int index = 0; index < GetItemCount(); index++)
    if (iapItems[index] && iapItems[index]->isStarterPack && !IsBought(index)) ExpireIfOutgrown(index);
}

void SpecialPackIAPLogic::ExpireIfOutgrown(int index) {
  int day = iapItems[index]->cloudSaveBlockLevel;
  DebugLog(FormatFixed("Check {0} for expiring => {1}", index, day));
  // Days count from 1 and level statistics from 0: a block level of 5 looks at level 4, and the
  // pack expires if its statistics are not 0. A value of 0 turns the check off, and testing it
  // first keeps -1 from being looked up.
  if (day == 0 || Global::DataManager::instance->GetLevelStatistics(day - 1) == 0) return;
  DebugLog(FormatFixed("Item {0} is expired due to level {1} check", index, day));
  SetItemExpiredState(index, 1);
  if (IsChosen(index)) TakeOffOffer();
}

}  // namespace Logic::IAP
