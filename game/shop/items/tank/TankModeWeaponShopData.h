#pragma once

#include "game/shop/items/tank/TankEquipmentShopData.h"

// A main weapon of the tank, by its uid.
class TankModeWeaponShopData : public TankEquipmentShopData {
 public:
  int itemIndex = 0;
  int tabIndex = 0;

  int GetItemIndex() const override { return itemIndex; }
  void SetItemIndex(int index) { itemIndex = index; }
  int GetTabIndex() const override { return tabIndex; }
};
