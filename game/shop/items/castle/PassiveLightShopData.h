/*
 * Combines a lamp's bought flag and upgrade level, and reports weaponIndex as its item index.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A lamp for the night.
class PassiveLightShopData : public UpgradableShopData {
 public:
  int weaponIndex = 0;

  int GetItemIndex() const override { return weaponIndex; }
  void SetWeaponIndex(int index) { weaponIndex = index; }
};
