/*
 * Adds a precondition to the bought flag and upgrades; Cell shows a tower locked while CanBuyItem
 * is false.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A tower.
class TowerShopData : public WithPrecondition<UpgradableShopData> {
 public:
  int itemOriginalIndex = 0;

  int GetItemIndex() const override { return itemOriginalIndex; }
  void SetItemIndex(int index) { itemOriginalIndex = index; }
};
