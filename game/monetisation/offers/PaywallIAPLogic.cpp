/*
 * Chooses a paywall pack after losses, runs its countdown, and withdraws it once it has run twice,
 * is bought or has no more use. RecheckPaywallItems sets itemToShow, GetItemToShow starts the run,
 * and TimerElapsed in the base class reports its end through OnRunEnded, which counts it in
 * itemShowed. That count doubles as the withdrawal mark, so a purchase or completed levels write
 * 999 there. ReadSaveData has to come first, since it fills the states that the other methods
 * index.
 */
#include "game/monetisation/offers/PaywallIAPLogic.h"

#include "game/core/scenes/InitController.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/services/saves/AutosavegameManager.h"
#include "runtime/text/Format.h"

namespace Logic::IAP {

void PaywallIAPLogic::ReadSaveData() {
  for (int index = 0; index < GetItemCount(); index++) DebugLog(FormatFixed("Checking {0} item", index));
  itemReceived.Read(GetItemCount(), "Error in paywall IAP =>", true);
  itemShowed.Read(GetItemCount(), "Error in paywall IAP count =>", true);
  // Not saved, so a new launch starts with no pack marked as shown.
  showedInSession.assign(iapItems.size(), false);
  run.Read(GetItemCount());
}

void PaywallIAPLogic::RecheckPaywallItems(int levelIndex, int deathCount) {
  if (!playerBundleLoaded || InitController::UseBonusLevelOverridedSettings()) return;
  if (itemToShow) {
    std::optional<int> chosen = IndexOf(itemToShow);
    if (!chosen) return;
    // This may withdraw the chosen pack and clear itemToShow, so ownership is asked by the index
    // taken beforehand. A pack that is not bought ends the search for this loss, even if just
    // withdrawn; a bought one makes room for another.
    CheckOneItem(*chosen);
    if (!IsBought(*chosen)) return;
    DropChoice();
  }
  for (int index = 0; index < GetItemCount() && !itemToShow; index++)
    if (IsDue(index, levelIndex, deathCount)) itemToShow = iapItems[index];
}

bool PaywallIAPLogic::IsDue(int index, int levelIndex, int deathCount) {
  if (IsBought(index) || !iapItems[index]->Covers(levelIndex)) return false;
  // Has to precede IsWithdrawn, as it may withdraw the pack at this very moment.
  CheckOneItem(index);
  if (IsWithdrawn(index)) return false;
  if (showedInSession[index]) DebugLog("Skip due already shown in session");
  return !showedInSession[index] && deathCount >= iapItems[index]->deathsToActivate;
}

bool PaywallIAPLogic::CanShowItem() const {
  if (!HasPlayerBundle()) return false;
  if (!IsTimerActive()) return static_cast<bool>(LoggedChoice());
  DebugLog("Item " + itemToShow->Name() + " currently active");
  return false;
}

Ref<PaywallIAPData> PaywallIAPLogic::GetItemToShow() {
  if (LoggedChoice()) StartPaywallTimer();
  return itemToShow;
}

void PaywallIAPLogic::StartPaywallTimer() {
  // A running countdown is left alone, so asking for the item again does not extend its time.
  if (itemToShow && !IsTimerActive()) BeginRun();
}

void PaywallIAPLogic::OnItemShowedStateChange(int index) {
  showedInSession[index] = true;
  // With maxShowCount at 2, the first run stores 1; the second gives 2, which is not below 2, and
  // stores 999. A pack already at 999 gives 1000 and is stored as 999 again.
  int runs = itemShowed[index] + 1;
  itemShowed.Set(index, runs < maxShowCount ? runs : withdrawn);
}

// Launch calls this before it looks at the saved run, so a run whose pack is withdrawn here is
// ended, not resumed.
void PaywallIAPLogic::CheckItemsToBlock() {
  DebugLog("Check blocking items");
  for (int index = 0; index < GetItemCount(); index++)
    if (!IsBought(index)) CheckOneItem(index);
}

void PaywallIAPLogic::CheckOneItem(int index) {
  const PaywallIAPData& offer = *iapItems[index];
  int owned = 0;
  if (CheckLevelsCompleted(index))
    DebugLog("Block item " + offer.Name() + " cause levels are completed");
  else if (GamePrizeHelper::CheckOneMainIsBought(offer, owned))
    DebugLog(FormatFixed("Block item {0} cause {1} is bought", offer.Name(), owned));
  else
    return;
  // Marked before TimerElapsed, which counts the run: from 999 the count stays withdrawn.
  SetItemAsExpired(index);
  if (IsChosen(index)) TimerElapsed();
}

void PaywallIAPLogic::BuyPaywallIAP(PurchaseType type) {
  mainIAPLogic->BuyPaywallIAP(type);
  userClickOnPurchase = true;
}

void PaywallIAPLogic::ReceiveReward(int itemIndex, bool autoRestore, bool equipPurchase) {
  if (!IsListed(itemIndex))
    return Dev::Logger::LogError(FormatFixed("There is no paywall IAP for {0} block", itemIndex));
  const PaywallIAPData& offer = *iapItems[itemIndex];
  std::string product = ToText(offer.purchaseType);
  DebugLog(FormatFixed("Receive reward for {0} item => {1}", itemIndex, product));
  for (const GamePrizeRewardItem& item : offer.itemList)
    GamePrizeHelper::ReceiveReward(item, MayEquip(equipPurchase), false, autoRestore, 1);
  // Recorded before the listeners and the save, so that both find the pack bought and withdrawn.
  itemReceived.Set(itemIndex, 1);
  SetItemAsExpired(itemIndex);
  if (IsChosen(itemIndex)) DropChoice();

  Guarded("purchase", [&] { purchaseCompleted(offer.purchaseType); });
  AutosavegameManager::Instance().SaveGame();
  if (!autoRestore) {
    GameMessages::PaywallIAP_DayFromStart(product);
    GameMessages::PaywallIAP_ReceiveReward(product);
  }
  RecheckOtherOffers();
  if (!autoRestore) AutosavegameManager::Instance().SmartSaveGame();
}

void PaywallIAPLogic::OnGameSaveLoad(const std::vector<int>& newStates, const std::vector<int>& newShowed,
                                     int showedIndex, const std::string& showedDate) {
  // The states go in before ImportRun, which rechecks completed levels against them. The other way
  // round, this loop would overwrite a withdrawal made there.
  for (int index = 0; index < GetItemCount(); index++) {
    itemReceived.Set(index, OfferStates::EntryOf(newStates, index));
    itemShowed.Set(index, OfferStates::EntryOf(newShowed, index));
  }
  ImportRun(showedIndex, showedDate, "Error in reading paywall date");
}

}  // namespace Logic::IAP
