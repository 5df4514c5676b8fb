/*
 * Adds the uid to a tank part, whose opening rule it inherits from TankEquipmentShopData.
 */
#pragma once

#include "game/shop/items/tank/TankEquipmentShopData.h"

// A platform, by its uid.
class TankModePlatrofmShopData : public TankEquipmentShopData {
 public:
  int itemIndex = 0;

  int GetItemIndex() const override { return itemIndex; }
  void SetItemIndex(int index) { itemIndex = index; }
};
