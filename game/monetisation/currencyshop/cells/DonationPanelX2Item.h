#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelSingleItem.h"

// Twice the gold from every level, for good.
class DonationPanelX2Item : public DonationPanelSingleItem {
  FIELDS(DonationPanelX2Item, DonationPanelSingleItem)

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  void OnInfoButtonClicked() override;
  bool IsPurchasable() const override;
};
