/*
 * Sells a bonus item for jewels and shows whether it is owned. OnPrepare finds the item by
 * purchaseType, a click buys it, and the bonusReceived event draws the cell again. CanShow turns
 * false once the item is owned, but ShowItem doesn't act on that: it only refreshes the button and
 * the toggle, which is why a prize just received remains visible.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/bonusitems/UIBonusIAPInfoWindow.h"
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowManager.h"

// The prize of a block of bonus levels, for jewels. Once received it stays in sight, as owned.
class DonationPanelSpecialItem : public DonationPanelContentItem {
 public:
  PurchaseType purchaseType = PurchaseType::NONE;
  Ref<View::ToggleableObjects> buttonToggle;
  Ref<UIPriceButton> priceButton;
  FIELDS(DonationPanelSpecialItem, DonationPanelContentItem, purchaseType, buttonToggle, priceButton)

  bool CanShow() override { return DonationPanelContentItem::CanShow() && cachedItem && IsPurchasable(); }
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  void OnInfoButtonClicked() override;
  bool IsPurchasable() const override;

 private:
  // The type goes unused: whichever bonus arrives, the cell asks about its own item again.
  void OnItemReceived(PurchaseType) { ShowItem(); }

  Ref<Logic::IAP::BonusIAPItem> cachedItem;
};

void DonationPanelSpecialItem::OnPrepare() {
  using Logic::IAP::BonusIAPHelper;
  DonationPanelContentItem::OnPrepare();
  int received = 0;
  // A failed lookup leaves picture, title and price unset, and CanShow refuses the cell while
  // cachedItem is empty.
  if (!IAPStoreManager::instance->bonusIAP->GetIAPItem(purchaseType, cachedItem, received)) return;
  SetImage(BonusIAPHelper::GetItemSprite(*cachedItem));
  SetTitle(LocalizationManager::GetTextByKey(BonusIAPHelper::GetItemNameKey(*cachedItem)));
  priceButton->Setup(Model::CurrencyType::Jewel, cachedItem->priceInJewels);
}

void DonationPanelSpecialItem::OnEnabled() {
  FollowStore();
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(this, &Self::OnItemReceived);
}

void DonationPanelSpecialItem::OnDisabled() {
  LeaveStore();
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Remove(this, &Self::OnItemReceived);
}

// Asked anew each time instead of being kept in a flag, so the button and the toggle follow the
// store's own record.
bool DonationPanelSpecialItem::IsPurchasable() const { return !IAPStoreManager::HasBonusItem(purchaseType); }

void DonationPanelSpecialItem::ShowItem() {
  DonationPanelContentItem::ShowItem();
  RestoreButton();
  buttonToggle->SetObjectState(IsPurchasable());
}

// Too few jewels raise no event that would bring the button back.
void DonationPanelSpecialItem::OnItemButtonClicked() {
  itemButton->SetInteractable(false);
  IAPStoreManager::instance->bonusIAP->BuyBonusIAPItem(purchaseType);
  // Goes by ownership: an item still not owned gets its button back, and an owned one keeps it
  // off.
  RestoreButton();
}

void DonationPanelSpecialItem::OnInfoButtonClicked() {
  // The setup holds only the type, so it doesn't depend on this cell.
  WindowManager::CreateWindowImmediate(
      WindowHandler::BonusIapInfoWindow,
      [type = purchaseType](UICanvas::Window::UIBonusIAPInfoWindow& info) { info.SetData(type); });
}
