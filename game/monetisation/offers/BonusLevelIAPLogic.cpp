/*
 * Hands out the prize of each bonus block once, whether it is won, paid for in jewels or reported
 * by the store. These ways meet in ReceiveReward, which grants the goods, saves the received state
 * and tells listeners. A won prize then waits in itemsToShow until ItemShowed is called, while a
 * bought one may open its own window and prepare a redirect to the shop. ReadSaveData must have
 * filled the state lists before anything else here runs, since they are indexed by an item's place
 * in iapItems.
 */
#include "game/monetisation/offers/BonusLevelIAPLogic.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/bonusitems/BonusBlock.h"
#include "game/monetisation/bonusitems/UIBonusIAPReceive.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/shop/RedirectHelper.h"
#include "runtime/Log.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::IAP {

void BonusLevelIAPLogic::OnEnabled() {
  EventManager::bonusLevelCompleted.Add(this, &Self::OnBonusLevelComplete);
  AdditionalIAPLogic::OnEnabled();
}

void BonusLevelIAPLogic::OnDisabled() {
  EventManager::bonusLevelCompleted.Remove(this, &Self::OnBonusLevelComplete);
  AdditionalIAPLogic::OnDisabled();
}

// Gives and shows what an earlier run has left undone. That needs no store, so it goes on without a network too.
Routine BonusLevelIAPLogic::CatchUp() {
  co_await NextFrame();
  // Grants come first and don't wait for the pictures; only the showing does.
  RecheckItems();
  co_await Seconds(2);
  co_await Until([this] { return playerBundleLoaded; });
  // Picks up prizes that an earlier run granted but never showed. Those granted just above are
  // already queued, and AddItemToShow keeps them from being queued twice.
  RecheckItemsToShow();
}

// Finding items

bool BonusLevelIAPLogic::TypeToIndex(PurchaseType type, int& index) const {
  // The first item with this type wins, so two items that share a type can't be told apart here.
  // When nothing matches, index is 0, which is also a valid place: go by the returned bool.
  auto found = std::ranges::find_if(iapItems, [&](Ref<BonusIAPItem> item) { return item->GetPurchaseType() == type; });
  index = found == iapItems.end() ? 0 : static_cast<int>(found - iapItems.begin());
  return found != iapItems.end();
}

bool BonusLevelIAPLogic::IndexToType(int index, PurchaseType& type) const {
  bool exists = index >= 0 && index < GetBonusItemsCount();
  type = exists ? iapItems[index]->GetPurchaseType() : PurchaseType::NONE;
  return exists;
}

Ref<BonusIAPItem> BonusLevelIAPLogic::GetIAPItem(PurchaseType type) const {
  int index;
  return TypeToIndex(type, index) ? iapItems[index] : nullptr;
}

// An unknown type gives a null item and 0 in received, the same number as an item not yet
// received.
bool BonusLevelIAPLogic::GetIAPItem(PurchaseType type, Ref<BonusIAPItem>& item, int& received) const {
  int index;
  bool exists = TypeToIndex(type, index);
  item = exists ? iapItems[index] : nullptr;
  received = exists ? rewardReceived.at(index) : 0;
  return exists;
}

bool BonusLevelIAPLogic::GetIAPItem(int bonusBlock, Ref<BonusIAPItem>& item, int& received) const {
  if (PurchaseType type; IndexToType(bonusBlock, type)) return GetIAPItem(type, item, received);
  item = nullptr;
  // Unlike the lookup by type, a block outside the list gives -1, so it differs from a prize not
  // yet received.
  received = -1;
  return false;
}

bool BonusLevelIAPLogic::IsItemUnblocked(PurchaseType type) const {
  // Only the state 1 counts as received.
  if (int index; TypeToIndex(type, index)) return rewardReceived.at(index) == 1;
  Log::Error("There is no bonusIAP for " + std::string(ToText(type)) + " type");
  return false;
}

// Winning and buying

bool BonusLevelIAPLogic::RecheckBonusBlock(int blockIndex) {
  // Counts the wins afresh on each call, so the order in which the levels were won doesn't matter.
  return BonusBlock::CountWon(blockIndex) == BonusBlock::levels;
}

void BonusLevelIAPLogic::RecheckItems() {
  // Only logs, and the check goes on. With three levels to a block, 4 items cover 12 levels, so 14
  // allowed levels would be reported.
  if (GetBonusItemsCount() * BonusBlock::levels < Global::DataManager::instance->allowedBonusLevelCount)
    Log::Error("Not enough bonus win items");
  // Asks by the item's own block number, while OnBonusLevelComplete takes the block as a place in
  // the list. Both agree only while each item's index equals its place.
  for (int i = 0; i < GetBonusItemsCount(); i++)
    if (rewardReceived[i] != 1 && RecheckBonusBlock(iapItems[i]->index)) ReceiveReward(i, false, false);
}

void BonusLevelIAPLogic::OnBonusLevelComplete(int index) {
  // Whole division finds the block: with three levels to a block, levels 6, 7 and 8 all give 2.
  int block = index / BonusBlock::levels;
  DebugLog(Format("Check reward for {0} bonus block", block));
  // The bound is checked first because a block beyond the list has no state to read.
  if (block < GetBonusItemsCount() && rewardReceived[block] == 0 && RecheckBonusBlock(block))
    ReceiveReward(block, false, false);
}

void BonusLevelIAPLogic::BuyBonusIAPItem(PurchaseType type) {
  constexpr auto jewel = Model::CurrencyType::Jewel;
  // Set even if the purchase fails below, and not reset here, so a later store purchase may open
  // its window too.
  userClickOnPurchase = true;
  int index;
  if (!TypeToIndex(type, index) || IsItemUnblocked(type)) return;
  GameMessages::BonusIAP_PurchaseClick(ToText(type));

  int price = iapItems[index]->priceInJewels;
  // Nothing has been taken or granted yet, so a player short of jewels leaves with only the event
  // and the sound.
  if (!GameCurrencyManager::Instance().CheckCurrency(jewel, price)) {
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", jewel}});
    return SoundsManager::PlaySound("NoEnoughMoney");
  }
  // Paid before ReceiveReward, whose save request then comes after both the payment and the goods.
  GameCurrencyManager::Instance().SubtractCurrency(jewel, price);
  ReceiveReward(index, true, false);
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased(ToText(type), "Bonus", price, jewel);
}

void BonusLevelIAPLogic::OnItemPurchaseComplete(const std::string& purchaseId, bool autoRestore) {
  PurchaseType type = IAPPriceData::GetType(purchaseId);
  // TypeToIndex goes first because IsItemUnblocked logs an error for a type that has no bonus
  // item. The second test keeps a repeated report from granting the goods again.
  if (int index; TypeToIndex(type, index) && !IsItemUnblocked(type)) ReceiveReward(index, true, autoRestore);
}

void BonusLevelIAPLogic::ReceiveReward(int index, bool afterIAP, bool autoRestore) {
  if (index >= GetBonusItemsCount()) return Log::Error(Format("There is no bonusIAP for {0} block", index));
  Ref<BonusIAPItem> item = iapItems[index];
  Grant(*item);
  // Used for the log only. Block 2 starts at level 6 counted from 0, and is written as [7:9].
  int firstLevel = item->index * BonusBlock::levels;
  DebugLog(Format("Reward received from [{0}:{1}] IAP => {2}", firstLevel + 1, firstLevel + BonusBlock::levels,
                  afterIAP ? "True" : "False"));
  SetItemReceivedState(index, 1);

  if (afterIAP) {
    // A bought prize counts as shown at once, even if no window opens, so RecheckItemsToShow won't
    // queue it after a restart.
    SetItemShowedState(index, 1);
    // A restored purchase opens no window, nor does one that arrives before the pictures or
    // without a click in this run.
    if (!autoRestore && userClickOnPurchase && playerBundleLoaded) StartRoutine(ShowReceived(item));
    GrantTowerFor(*item);
  } else if (rewardShowed[index] != 1) {
    AddItemToShow(item);
  }

  // Listeners hear of restored prizes as well; only the analytics message and the save request
  // below are left out for them.
  bonusReceived(item->GetPurchaseType());
  if (autoRestore) return;
  GameMessages::BonusIAP_RewardReceived(ToText(item->GetPurchaseType()), afterIAP);
  AutosavegameManager::Instance().SmartSaveGame();
}

// Only ground defences, tower weapons and skills are given in itemCount pieces; the other kinds
// ignore the count. The record of the item's kind must be set.
void BonusLevelIAPLogic::Grant(const BonusIAPItem& item) {
  using namespace Global;
  using enum ShopPanelDataType;
  PlayerTowerManager& towers = PlayerTowerManager::Instance();
  switch (item.itemType) {
    case Weapons:
      DataManager::instance->BuyWeapon(WeaponDataLoader::Instance().DataToIndex(item.weaponData), false);
      return DebugLog("Receive weapon reward " + item.weaponData->Name());
    case Shields: return ShieldController::Instance().BuyShieldPack(item.shieldData->shieldType, 0, false, false);
    case GroundDefences:
      return GroundDefenceManager::Instance().AddDefenceAsPrize(item.groundDefenceData->prefabType, item.itemCount);
    case TowerSlot: return towers.AddWeaponsAsPrize(item.towerWeaponData->type, item.itemCount);
    case Armour:
      ClothesManager::Instance().BuyEntireSet(item.clothesSetData, false);
      return DebugLog("Receive clothes reward " + item.clothesSetData->Name());
    case Skills:
      SkillsManager::Instance().AddSkillAsPrize(item.skillData->skillType, item.itemCount);
      return DebugLog(Format("Receive skill reward {0}", ToText(item.skillData->skillType)));
    case TowerSpecialSlot: return towers.specialTowerWeapons->BuySpecialWeapon(item.specialWeaponData->type, true);
    case None: return Log::Error(Format("There is no bonusIAP reward for {0} block", item.index));
    default: return;
  }
}

// Whoever pays for a weapon gets a tower that can carry it.
void BonusLevelIAPLogic::GrantTowerFor(const BonusIAPItem& item) {
  using namespace Global;
  PlayerTowerManager& towers = PlayerTowerManager::Instance();
  // Filled in by the searches below. Only the tower is used afterwards.
  int tower = 0, slot = 0, weapon = 0;
  if (item.itemType == ShopPanelDataType::TowerSlot)
    needEquipTower = towers.FindTowerSlotToRedirect(item.towerWeaponData, tower, slot, weapon, false);
  else
    needEquipTower = item.itemType == ShopPanelDataType::TowerSpecialSlot &&
                     towers.FindTowerSpecialSlotToRedirect(item.specialWeaponData, tower, slot, weapon, false, false);
  // Kinds other than the two tower weapons always leave here, with the flag of an earlier purchase
  // cleared.
  if (!needEquipTower) return;

  if (towers.GetTowerIsBought(tower) == 0) towers.BuyTowerPack(tower, 0, false);
  // The tower isn't equipped yet; UseRedirect does that when the player goes on to the shop.
  towerToEquip = tower;
  onBonusTowerReceived();
}

// Showing

Routine BonusLevelIAPLogic::ShowReceived(Ref<BonusIAPItem> item) {
  co_await RealSeconds(0.05f);
  co_await While([] { return LoadingScreen::instance->IsLoading(); });
  // Stored before the window is asked for, so that UseRedirect has it once the window is there.
  currentRedirectModule = CreateShopRedirect(item, true);
  // Captures the item by value, so the callback holds its own reference even if the window is
  // filled after this routine has ended.
  auto fill = [item](Ref<SceneObject> window) {
    // Tower weapons and skills pass their count to the window; other kinds pass 0.
    bool isCounted = item->itemType == ShopPanelDataType::TowerSlot || item->itemType == ShopPanelDataType::Skills;
    window->Get<UICanvas::Window::UIBonusIAPReceive>()
        ->SetupWindow(BonusIAPHelper::GetItemSprite(*item), isCounted ? item->itemCount : 0)
        .SetCachedItem(item->GetPurchaseType());
    GameMessages::BonusIAP_IAPWindow_Open(ToText(item->GetPurchaseType()));
  };
  UIBase::LoadWindow("BonusIAPReceive", fill, true);
}

void BonusLevelIAPLogic::RecheckItemsToShow() {
  for (int i = 0; i < GetBonusItemsCount(); i++)
    if (rewardReceived[i] == 1 && rewardShowed[i] == 0) AddItemToShow(iapItems[i]);
}

void BonusLevelIAPLogic::AddItemToShow(Ref<BonusIAPItem> item) {
  if (std::ranges::find(itemsToShow, item) == itemsToShow.end()) itemsToShow.push_back(item);
}

// Hands out a copy, so a caller can call ItemShowed for each entry while walking the list.
std::vector<Ref<BonusIAPItem>> BonusLevelIAPLogic::GetItemsToShow() const {
  return playerBundleLoaded ? itemsToShow : std::vector<Ref<BonusIAPItem>>{};
}

void BonusLevelIAPLogic::ItemShowed(PurchaseType type) {
  int index;
  if (!TypeToIndex(type, index)) return;
  std::erase(itemsToShow, iapItems[index]);
  // Saved as well, or the prize would be queued again at the next start.
  SetItemShowedState(index, 1);
}

// The way to the shop

RedirectToShop BonusLevelIAPLogic::CreateShopRedirect(Ref<BonusIAPItem> cachedItem, bool afterIAPReceive) {
  RedirectToShop redirect = RedirectToShop::Create(cachedItem->itemType);
  if (Ref<Asset> record = cachedItem->ItemRecord()) RedirectHelper::SetItemFromData(redirect, record);
  // Only a prize just received asks to be equipped; a plain visit to the item doesn't.
  if (afterIAPReceive) redirect.SetAutoEquip(cachedItem->GetPurchaseType());
  return redirect;
}

// The redirect is kept and can be registered again, but the tower is equipped once, as the flag is
// cleared here.
void BonusLevelIAPLogic::UseRedirect(bool inShop) {
  using namespace Global;
  if (currentRedirectModule) currentRedirectModule->Register(inShop);
  if (needEquipTower) PlayerTowerManager::Instance().EquipTower(towerToEquip);
  needEquipTower = false;
  towerToEquip = noTower;
}

// Forgets the redirect and the wish to equip. A tower that was granted is not taken back.
void BonusLevelIAPLogic::RedirectCancelled() {
  RedirectToShop::Dismiss();
  currentRedirectModule.reset();
  needEquipTower = false;
  towerToEquip = noTower;
}

// Saving

void BonusLevelIAPLogic::ReadSaveData() {
  itemsToShow.clear();
  rewardReceived.clear();
  rewardShowed.clear();
  // Gives both lists one entry for each item. The third item is read from BonusIAP_2 and
  // BonusIAPShowed_2.
  for (int i = 0; i < GetBonusItemsCount(); i++) {
    rewardReceived.push_back(Saved::GetInt(PPSaveString + std::to_string(i)));
    rewardShowed.push_back(Saved::GetInt(PPShowedSaveString + std::to_string(i)));
  }
}

void BonusLevelIAPLogic::SetItemReceivedState(int index, int state) {
  // The assignment yields the state that is saved. A place outside the list makes at() throw
  // before anything is written.
  Saved::SetInt(PPSaveString + std::to_string(index), rewardReceived.at(index) = state);
}

void BonusLevelIAPLogic::SetItemShowedState(int index, int state) {
  Saved::SetInt(PPShowedSaveString + std::to_string(index), rewardShowed.at(index) = state);
}

void BonusLevelIAPLogic::OnGameSaveLoad(std::vector<int> newStates, std::vector<int> newShowed) {
  // Fits the lists to the present items: with 5 items and 3 saved states, the last two become 0,
  // and surplus states are cut off.
  newStates.resize(iapItems.size());
  newShowed.resize(iapItems.size());
  itemsToShow.clear();  // they were won in the game that is replaced
  for (int i = 0; i < GetBonusItemsCount(); i++) {
    SetItemReceivedState(i, newStates[i]);
    SetItemShowedState(i, newShowed[i]);
  }
  // Runs after all states are replaced, so blocks won in the loaded game but not yet rewarded are
  // granted now. The call after it queues what that game had received but not shown.
  RecheckItems();
  RecheckItemsToShow();
}

}  // namespace Logic::IAP
