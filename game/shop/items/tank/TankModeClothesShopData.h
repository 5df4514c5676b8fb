#pragma once

#include "game/shop/items/castle/ClothesShopData.h"

// Clothes for the tank's gunner, which open by the tank's levels. Those for which its road is too short open by the
// castle's days.
class TankModeClothesShopData : public ClothesShopData {
 public:
  bool CanPurchase() const override {
    if (opensAtLevel <= 0 || IsItemBought()) return true;
    return HasTankLevel(opensAtLevel) ? IsOpeningTankLevelWon() : ClothesShopData::CanPurchase();
  }
};
