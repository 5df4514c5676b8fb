#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A skill, which is bought by the charge.
class SkillsShopData : public WithProduct<WithUpgrades<WithStock<ShopData>>> {
 public:
  int itemOriginalIndex = 0;

  int GetItemIndex() const override { return itemOriginalIndex; }
  void SetItemIndex(int index) { itemOriginalIndex = index; }
};
