#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/content/Asset.h"

// Least form: the kind of goods that is offered.
class GoldOfferData : public Asset {
 public:
  ShopPanelDataType rewardType = ShopPanelDataType::Weapons;
  FIELDS(GoldOfferData, Asset, rewardType)
};
