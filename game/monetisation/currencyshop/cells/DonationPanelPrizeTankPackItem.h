#pragma once
#include "game/monetisation/currencyshop/cells/DonationPanelSingleItem.h"

namespace Logic::IAP::TankPacks {
class TankPackData;
}

// A pack for the tank. Both buttons lead to its window, which sells it.
class DonationPanelPrizeTankPackItem : public DonationPanelSingleItem {
 public:
  Ref<Logic::IAP::TankPacks::TankPackData> pack;
  FIELDS(DonationPanelPrizeTankPackItem, DonationPanelSingleItem, pack)

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override { OnInfoButtonClicked(); }
  void OnInfoButtonClicked() override;
  bool IsPurchasable() const override;
};
