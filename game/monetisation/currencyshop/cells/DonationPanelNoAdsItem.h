/*
 * Declares the cell that ends the adverts; it adds its own price, purchase and status to the
 * single item.
 */
#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelSingleItem.h"

// The end of the adverts.
class DonationPanelNoAdsItem : public DonationPanelSingleItem {
  FIELDS(DonationPanelNoAdsItem, DonationPanelSingleItem)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  bool IsPurchasable() const override;
};
