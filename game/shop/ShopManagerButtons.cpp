// What the shop's buttons do, whatever the kind of goods.
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/marks/ShopItemsMonitor.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/event/goods/UIArtifactPurchases.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "game/shop/RedirectHelper.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/inventory/InventoryPanelControl.h"
#include "game/shop/list/ScrollViewControl.h"
#include "game/shop/list/ShopButtonControl.h"
#include "game/shop/previews/ShopPreviewControl.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/storage/Saved.h"

// Buys the selected good, charges for it and then tries to equip it. BuyEvent comes before Charge,
// so a purchase that fails takes no gold, and its early return also leaves the list and the tap
// rest alone.
void ShopManager::OnBuyButtonClick() {
  if (changeTypeInProgress || !Selected() || !sales.TakesTap()) return;
  SoundsManager::PlaySound("Click");
  // Read now, because Reload replaces the entry and the new one may carry another price. Charge
  // and Report must use the price that CanPay checked.
  int cost = Selected()->itemCost;
  if (!CanPay(cost)) return;
  SoundsManager::PlaySound("Purchase");
  if (!BuyEvent()) return;
  // Starts only after success, so a refused purchase can be tried again without waiting.
  sales.Begin(TapRest::doubleTap);
  // The purchase can make a hidden upgrade button appear, and a further tap meant for buying would
  // then upgrade. Visibility has to be read before CheckAllButtons below can change it.
  if (!upgradeButton->object.ActiveSelf()) upgrades.Begin(TapRest::newMeaning);
  // Comes before CheckAllButtons, so that the buttons judge the fresh entry.
  Reload(CurrentSelectedIndex);
  Charge(cost);
  CheckAllButtons(CurrentSelectedIndex);
  if (NextType == Kind::Weapons || NextType == Kind::Towers || NextType == Kind::TankMode_Weapons ||
      NextType == Kind::TankMode_Tank)
    inventoryControl->OnStateChange();
  else if (ShopGoods::IsClothes(NextType) && CharaterRegionToLoad == CharacterBodyRegion::FullSet)
    ShowSelectedInfo();
  inventoryControl->RefreshData();
  // Equips the new good where it can; true keeps a failure silent.
  OnEquipButtonClick(true);
  Report(cost, 0);
  ShopItemsMonitor::RefreshContainers(currentType);
}

// Follows the same order as buying: the price is read first, the step must succeed, then the entry
// is reloaded and the gold taken.
void ShopManager::OnUpgradeButtonClick() {
  if (changeTypeInProgress || !Selected() || !upgrades.TakesTap()) return;
  SoundsManager::PlaySound("Click");
  int cost = Selected()->upgradeCost;
  if (!CanPay(cost)) return;
  SoundsManager::PlaySound("Purchase");
  SoundsManager::PlaySound("CatapultUpgrade");
  if (!UpgradeEvent()) return;
  upgrades.Begin(TapRest::doubleTap);
  Reload(CurrentSelectedIndex);
  scrollControl->ItemUpgraded(CurrentSelectedIndex);
  Charge(cost);
  upgradeButton->CheckButton(CurrentSelectedIndex);
  inventoryControl->RefreshData();
  ShowSelectedInfo();
  // Read after Reload, so the upgrade reported comes from the fresh entry, while cost is still the
  // price paid.
  Report(cost, Selected()->GetItemUpgrade());
  EventManager::TriggerEvent(GameEventType::ON_SHOP_UPGRADE_ITEM, {{"index", CurrentSelectedIndex}});
}

// What costs nothing is not for sale. Who has too little gold is told so.
bool ShopManager::CanPay(int cost) {
  // The caller has to stop on false whatever the reason; only the lack of gold leads to
  // NoMoneyButClicked.
  if (cost < 1) return false;
  if (ShopGoods::Player().CheckForEnoughMoney(cost)) return true;
  NoMoneyButClicked();
  return false;
}

void ShopManager::Charge(int cost) {
  ShopGoods::Player().CheckoutMoney(cost);
  Logic::Global::AchievementManager::instance->AchievementProgress(AchievementType::MoneySpent,
                                                                   AchievementRegion::AllGame, cost);
}

// Needs a selected good, because Selected() is read without a test; both callers have checked it
// at their start.
void ShopManager::Report(int cost, int upgrade) const {
  constexpr const char* spentSinceSave = "SmartSave_ShopWastedCoins";
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased(
      Selected()->GetItemIndex(), currentType, upgrade, cost, Model::CurrencyType::Gold, CurrentParentIndex);
  // Adds to a stored running total: 300 saved and a cost of 120 give 420. The helper guards the
  // sum, which grows with each purchase, against passing the range of int.
  Saved::SetInt(spentSinceSave, SumWithoutOverflow(Saved::GetInt(spentSinceSave), cost));
}

// Also needs a selected good. It reads itemCost at the moment of the call, so it logs the price
// paid only if called before Reload.
void ShopManager::LogPurchaseBuy(const std::string& itemName, int count) const {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  Analytics::Ingame_purchase(itemName, count, Analytics::IngamePurchaseType::ShopItem, Model::CurrencyType::Gold,
                             Selected()->itemCost);
}

// Replaces one entry and its cell. A null entry or an index outside the list is passed over, which
// lets callers hand in the result of a search that found nothing.
void ShopManager::Reload(int index) {
  if (!GetShopData(index)) return;
  loadedData[index] = dataLoader->DataItemChanged(index);
  scrollControl->ItemUpdated(index, loadedData[index], loadedAdditionalData, false);
}

void ShopManager::NoMoneyButClicked() {
  SoundsManager::PlaySound("NoEnoughMoney");
  // The first tap makes the count 1 and schedules OneClick. A second within 0.4 makes it 2 and
  // goes to DoubleClick instead; either way the count returns to 0.
  if (++noMoneyClickCount > 1) return DoubleClick();
  pendingOneClick = CallAfter(doubleClickDelay, Clock::Game, this, [this] { OneClick(); });
}

void ShopManager::OneClick() {
  noMoneyClickCount = 0;
  EventManager::notEnoughMoney();
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", Model::CurrencyType::Gold}});
}

void ShopManager::DoubleClick() {
  // Without this the waiting OneClick would still announce the lack of gold after the currency
  // shop had opened.
  pendingOneClick.Kill();
  noMoneyClickCount = 0;
  OnDonationCoinsClick(0);
}

void ShopManager::OnEquipButtonClick(bool autoEquip) {
  if (changeTypeInProgress) return;
  SoundsManager::PlaySound("Click");
  // Stays -1 when the good went into no slot, and then nothing flashes.
  int slot = -1;
  if (EquipEvent(slot)) {
    RefreshAfterEquipping();
    if (slot != -1) inventoryControl->EquipedEffect(slot);
  } else if (!autoEquip) {
    SoundsManager::PlaySound("Shop_Locked");
    inventoryControl->CantEquipEffect();
  }
}

// Does nothing in the menu, because the refresh afterwards asks the loader of an open list.
void ShopManager::OnUnequipButtonClick(int slotIndex) {
  if (changeTypeInProgress || currentType == Kind::None) return;
  UnequipEvent(slotIndex);
  SoundsManager::PlaySound("SlotClear");
  RefreshAfterEquipping();
}

// Equipping changes what is in use, not the goods, so only the additional data is fetched anew and
// loadedData is passed on as it stands.
void ShopManager::RefreshAfterEquipping() {
  loadedAdditionalData = dataLoader->AdditionalDataChanged();
  scrollControl->RefreshAllData(loadedData, loadedAdditionalData);
  equipButton->CheckButton(CurrentSelectedIndex);
  inventoryControl->RefreshData();
}

// Goods for real money

void ShopManager::OnIAPBuyButtonClick() {
  ShopDataPtr good = Selected();
  if (changeTypeInProgress || !good || !(good->IsSubscritpionReward || good->GetIAPBuyNeeded())) return;
  SoundsManager::PlaySound("Click");
  // Tested first, so a good that is a subscription reward leads to the subscription even if it
  // also has a purchase of its own.
  if (good->IsSubscritpionReward) return OfferSubscription(good->RedirectionItem);
  if (NextType == Kind::EventItems) {
    UIBase::LoadWindow("ArtifactPurchases", {}, false);
    return Logic::Global::GameEvents::UIArtifactPurchases::ShowWindowAnalytics("Shop");
  }
  OpenDonationPreview(good->GetIAPPurchaseType());
  GameMessages::BonusIAP_ShopScroll_Redirect(std::string(ToText(good->GetIAPPurchaseType())));
}

// Afterwards the list is entered anew, for the reward may be the player's by then.
void ShopManager::OfferSubscription(Ref<Asset> reward) {
  // The reward is captured now, but currentType is read when the window closes, so the redirect
  // names the list open at that moment.
  auto comeBack = [this, reward](IWindow&) {
    RedirectToShop redirect = RedirectToShop::Create(currentType);
    RedirectHelper::SetItemFromData(redirect, reward).Register(true);
  };
  WindowManager::CreateWindowImmediate(
      WindowHandler::UISubscriptionWindow.AsBase(),
      [shop = Ref<ShopManager>(this), comeBack](AWindowBase& window) { window.Closed.Add(shop, comeBack); });
}

// The preview and inventory are refreshed even in the menu. In a list, the first good with this
// purchase type is reloaded, and then the whole view is refreshed.
void ShopManager::OnIAPBought(PurchaseType purchaseType) {
  previewControl->OnIAPBought();
  inventoryControl->RefreshData();
  if (currentType == Kind::None) return;
  Reload(FirstIndexWhere(loadedData,
                         [=](const ShopDataPtr& good) { return good && good->GetIAPPurchaseType() == purchaseType; }));
  RefreshList();
}

void ShopManager::OnBonusIAPTowerBought() {
  if (currentType != Kind::Towers) return;
  previewControl->OnIAPBought();
  ReloadAll();
}

// A pack brings goods of many kinds. One that still looked for sale would be paid for again, and set back to new.
void ShopManager::OnProductBought(std::string productId) {
  if (currentType == Kind::None) return inventoryControl->RefreshData();
  ReloadAll();
  // Relies on the order of the enum: kinds declared before TankMode_Tank stop here, with their
  // list already reloaded.
  if (currentType < Kind::TankMode_Tank || !Logic::IAP::TankPacks::TankPacksManager::ContainsPack(productId)) return;
  // The new weapon or tank stands on the stage already: the list goes on with it, and with its own tabs.
  CurrentParentIndex = ShopGoods::EquippedParentPosition(currentType);
  // Opens the entry that holds the current kind, at that entry's first tab and not at the tab the
  // player was on.
  GoToInnerMenu(FirstIndexWhere(
      menuItems, [this](const ShopMenuHierarcyItem& entry) { return Contains(entry.innerTypes, currentType); }));
}

// Entries are replaced one by one at their own positions, so the list keeps its length and
// CurrentSelectedIndex still points to the same place.
void ShopManager::ReloadAll() {
  inventoryControl->RefreshData();
  for (int index = 0; index < std::ssize(loadedData); index++) Reload(index);
  loadedAdditionalData = dataLoader->AdditionalDataChanged();
  RefreshList();
}

void ShopManager::OnArtifactPurchased(const Hashtable&) {
  // The purchase can be reported before any goods are loaded, and then there is no first entry to
  // refresh.
  if (NextType != Kind::EventItems || loadedData.empty()) return;
  Reload(0);
  RefreshList();
}

// Fetches nothing itself: it shows loadedData as it stands, so changed entries must go through
// Reload first.
void ShopManager::RefreshList() {
  scrollControl->RefreshAllData(loadedData, loadedAdditionalData);
  CheckAllButtons(CurrentSelectedIndex);
}
