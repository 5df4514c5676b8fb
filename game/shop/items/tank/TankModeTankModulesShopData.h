#pragma once

#include "game/shop/items/tank/TankEquipmentShopData.h"

// A module of one platform, by its uid.
class TankModeTankModulesShopData : public TankEquipmentShopData {
 public:
  int itemIndex = 0;
  int tankUid = 0;

  int GetItemIndex() const override { return itemIndex; }
  void SetItemIndex(int index) { itemIndex = index; }
  int ParentIndex() const override { return tankUid; }
};
