/*
 * Combines store purchase, bought flag and upgrade level, with weaponIndex as the item index.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A shield.
class ShieldShopData : public WithProduct<UpgradableShopData> {
 public:
  int weaponIndex = 0;

  int GetItemIndex() const override { return weaponIndex; }
  void SetWeaponIndex(int index) { weaponIndex = index; }
};
