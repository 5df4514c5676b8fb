/*
 * Combines store purchase, bought flag and upgrade level for a special weapon, and reports the
 * index of its tower through GetProjectileWeapon, despite that name.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A weapon for a tower's special slot.
class TowerSpecialWeaponShopData : public WithProduct<UpgradableShopData> {
 public:
  int weaponIndex = 0;
  int towerIndex = 0;

  int GetItemIndex() const override { return weaponIndex; }
  void SetWeaponIndex(int index) { weaponIndex = index; }
  int GetProjectileWeapon() const override { return towerIndex; }
  void SetProjectileWeapon(int parent) { towerIndex = parent; }
};
