#pragma once

#include "game/shop/items/ShopDataTraits.h"

// One piece of a set of clothes, or the whole set.
class ClothesShopData : public WithProduct<BoughtOnce<ShopData>> {
 public:
  int itemOriginalIndex = 0;
  bool isSpecialItem = false;

  int GetItemIndex() const override { return itemOriginalIndex; }
  void SetItemIndex(int index) { itemOriginalIndex = index; }
  bool IsSpecialItem() const { return isSpecialItem; }
  void SetItemIsSpecial(bool value) { isSpecialItem = value; }
};
