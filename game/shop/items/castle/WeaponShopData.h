/*
 * Combines store purchase, precondition, upgrades and bought flag; CanBuyItem stays false until
 * canBuy is set to 1.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"

// One of the castle's weapons.
class WeaponShopData : public WithProduct<WithPrecondition<UpgradableShopData>> {
 public:
  int itemOriginalIndex = 0;

  int GetItemIndex() const override { return itemOriginalIndex; }
  void SetItemIndex(int index) { itemOriginalIndex = index; }
};
