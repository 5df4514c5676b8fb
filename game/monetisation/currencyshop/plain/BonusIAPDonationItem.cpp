/*
 * Shows one bonus-level prize as a shop cell, either to be had or received. OnStart() fills in
 * title and picture from the prize's record, while OnEnabled() and the bonusReceived event refresh
 * the state. A click shows the received state ahead of any result, and a reported failure takes it
 * back. Nothing is read from the prize records until the player bundle is loaded.
 */
#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/plain/NonConsumableDonationItem.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

class DonationPanel;

// The prize of a block of bonus levels, and whether the player has it.
class BonusIAPDonationItem : public NonConsumableDonationItem {
 public:
  Ref<DonationPanel> donationPanel;  // may be missing
  Ref<Text> itemTitle;
  // Needs at least two entries, as SetButtonsState() reads 0 and 1 with at(), which throws when
  // one is absent.
  std::vector<Ref<Image>> buttonStates;  // to be had, received
  FIELDS(BonusIAPDonationItem, NonConsumableDonationItem, donationPanel, itemTitle, buttonStates)

  void SetButtonsState(bool received) override;
  void BuyClick();
  void OnInfoButtonClick() {}
  OPERATIONS(NonConsumableDonationItem, BuyClick, OnInfoButtonClick)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OnItemReceived(PurchaseType type);
  void OnPurchaseFailed(std::string productId);
};

void BonusIAPDonationItem::OnEnabled() {
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(this, &BonusIAPDonationItem::OnItemReceived);
  EventManager::iapPurchaseFailed.Add(this, &BonusIAPDonationItem::OnPurchaseFailed);
  // Passing the cell's own type gets through the filter in OnItemReceived(), so this doubles as
  // the first refresh.
  OnItemReceived(purchaseType);
}

void BonusIAPDonationItem::OnStart() {
  using Logic::IAP::BonusIAPHelper;
  if (!AssetBundleManager::Instance().IsPlayerBundleLoaded()) return;
  Ref<Logic::IAP::BonusIAPItem> item;
  int received = 0;
  // A type without a record hides the whole cell.
  if (!IAPStoreManager::instance->bonusIAP->GetIAPItem(purchaseType, item, received)) return object.SetActive(false);
  itemTitle->text = LocalizationManager::GetTextByKey(BonusIAPHelper::GetItemNameKey(*item));
  itemImage->sprite = BonusIAPHelper::GetItemSprite(*item);
  SetButtonsState(received == 1);
}

void BonusIAPDonationItem::OnDisabled() {
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Remove(this, &BonusIAPDonationItem::OnItemReceived);
  EventManager::iapPurchaseFailed.Remove(this, &BonusIAPDonationItem::OnPurchaseFailed);
}

// The flag has the opposite sense to the base method: true here means owned, so the base gets
// false and the buttons stop reacting. Callers that hold a DonationItem must mind this.
void BonusIAPDonationItem::SetButtonsState(bool received) {
  buttonStates.at(0)->object.SetActive(!received);
  buttonStates.at(1)->object.SetActive(received);
  DonationItem::SetButtonsState(!received);
}

void BonusIAPDonationItem::BuyClick() {
  // Locks the buttons at once, so a second click can't follow while the outcome is open.
  SetButtonsState(true);
  SoundsManager::PlaySound("Click");
}

void BonusIAPDonationItem::OnItemReceived(PurchaseType type) {
  if (type != purchaseType || !AssetBundleManager::Instance().IsPlayerBundleLoaded()) return;
  bool received = IAPStoreManager::HasBonusItem(type);
  SetButtonsState(received);
  if (received) ShowAsReceived();
}

void BonusIAPDonationItem::OnPurchaseFailed(std::string productId) {
  bool isInShop = donationPanel || IsActiveScene(SceneIndex::ShopScene);
  // The store reports a product id, which is mapped to a type so that another product's failure
  // leaves this cell alone.
  if (isInShop && IAPPriceData::GetType(productId) == purchaseType) SetButtonsState(false);
}
