#pragma once

#include "game/shop/items/castle/ClothesShopData.h"

// Clothes for the tank's gunner, which open by the tank's levels.
class TankModeClothesShopData : public ClothesShopData {
 public:
  bool CanPurchase() const override { return opensAtLevel <= 0 || IsOpeningTankLevelWon() || IsItemBought(); }
};
