#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A part of the tank itself. It opens by the tank's levels, and what is owned is never locked.
class TankEquipmentShopData : public UpgradableShopData {
 public:
  bool CanPurchase() const override { return opensAtLevel < 0 || IsOpeningTankLevelWon() || IsItemBought(); }
};
