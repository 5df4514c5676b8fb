/*
 * Declares the cell that sells gold for jewels and keeps the pack's data from preparation until it
 * is shown and bought.
 */
#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelContentDiscountItem.h"

class DonateGoldData;
class UIPriceButton;

// A pack of gold for jewels.
class DonationPanelGoldItem : public DonationPanelContentDiscountItem {
 public:
  Ref<UIPriceButton> priceButton;
  FIELDS(DonationPanelGoldItem, DonationPanelContentDiscountItem, priceButton)

  bool CanShow() override { return DonationPanelContentItem::CanShow() && cachedData; }
  void ShowItem() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;

 private:
  Ref<DonateGoldData> cachedData;
  // Written by ShowItem and read by the click, not worked out again in between.
  bool isWeekend = false;
};
