#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A trap for the ground before the tower.
class GroundDefenceShopData : public WithProduct<WithStock<ShopData>> {
 public:
  int itemOriginalIndex = 0;

  int GetItemIndex() const override { return itemOriginalIndex; }
  void SetItemIndex(int index) { itemOriginalIndex = index; }
  void SetItecCount(int value) { itemCount = value; }
};
