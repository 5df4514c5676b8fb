/*
 * Declares the cell that sells jewels through the store, with the handlers that follow a purchase
 * from the click to the delivery.
 */
#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentDiscountItem.h"

class DonateJewelData;
class ItemCurrencyControl;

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
  // The price chosen by the last ShowItem; the click sends it along with the id.
  bool isWeekend = false;
};
