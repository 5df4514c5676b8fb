/*
 * Sells a pack of jewels through the store. A click turns the button off and starts the purchase,
 * whose outcome arrives later as an event. The base class handles the end or failure of the
 * store's process and only restores the button, while OnPackDelivered also presents the jewels.
 * ShowItem picks the weekend or the ordinary price and remembers which one it was.
 */
#include "game/core/util/RefAs.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/offers/DonatePanelJewelControl.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/currencyshop/cells/DonationPanelContentDiscountItem.h"
#include "game/monetisation/currencyshop/data/DonateJewelData.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"

// A pack of jewels for money.
class DonationPanelJewelItem : public DonationPanelContentDiscountItem {
 public:
  Ref<ItemCurrencyControl> currencyControl;
  FIELDS(DonationPanelJewelItem, DonationPanelContentDiscountItem, currencyControl)

  bool CanShow() override { return DonationPanelContentItem::CanShow() && cachedData; }
  void ShowItem() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;

 private:
  void OnPackDelivered(BankId id);

  Ref<DonateJewelData> cachedData;
  bool isWeekend = false;
};

void DonationPanelJewelItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  if (Ref control = RefAs<DonatePanelJewelControl>(DonatePanelManager::GetItem(DonatePanelType::JewelPropose)))
    cachedData = control->GetData(itemId);
  // With no data the cell hides itself and CanShow stays false, which keeps ShowItem from using
  // the empty reference.
  if (!cachedData) return object.SetActive(false);
  SetImage(cachedData->itemIcon);
  SetCount(std::to_string(cachedData->purchaseCount));
}

void DonationPanelJewelItem::OnEnabled() {
  FollowStore();
  // The event is static and reaches each enabled jewel cell, whichever pack was bought.
  DonatePanelJewelControl::OnItemPurchasedId.Add(this, &Self::OnPackDelivered);
}

void DonationPanelJewelItem::OnDisabled() {
  LeaveStore();
  DonatePanelJewelControl::OnItemPurchasedId.Remove(this, &Self::OnPackDelivered);
}

// The store's answer may have come while the shop was closed, so the button begins afresh.
void DonationPanelJewelItem::ShowItem() {
  if (!CanShow()) return;
  isWeekend = ShowWeekendDiscount(cachedData->weekendDiscount);
  if (isWeekend)
    currencyControl->SetPrice(cachedData->weekendPurchaseType, cachedData->defaultPriceWeekend);
  else
    currencyControl->SetPrice(cachedData->purchaseType, cachedData->defaultPrice);
  RestoreButton();
}

void DonationPanelJewelItem::OnItemButtonClicked() {
  itemButton->SetInteractable(false);
  // A refused attempt gives the button back at once; otherwise it rests until an event or the next
  // ShowItem restores it.
  if (!DonatePanelManager::TryPurchaseItem(DonatePanelType::JewelPropose, itemId, isWeekend)) RestoreButton();
}

void DonationPanelJewelItem::OnPackDelivered(BankId id) {
  RestoreButton();
  // Delivery of another pack also frees this button, but only a cell with the delivered id goes on
  // to present a reward.
  if (id != itemId) return;
  // Unlike the gold pack, the counter is frozen on delivery and not on the click, so a purchase
  // that fails has nothing to release.
  SetRefreshState(Model::CurrencyType::Jewel, true);
  PresentReward(Model::CurrencyType::Jewel, cachedData->purchaseCount);
}
