#pragma once

#include "game/shop/items/castle/ShieldShopData.h"

// A shield of the tank, which opens by the tank's levels.
class TankModeShieldShopData : public ShieldShopData {
 public:
  bool CanPurchase() const override { return opensAtLevel <= 0 || IsOpeningTankLevelWon() || IsItemBought(); }
};
