/*
 * Combines store purchase and stock for a weapon tied to a tower and a weapon type. There is no
 * bought flag, so IsItemBought keeps ShopData's true and ownership has to be read from the count.
 */
#pragma once

#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/shop/items/ShopDataTraits.h"

// A weapon for one slot of a tower.
class TowerWeaponShopData : public WithProduct<WithStock<ShopData>> {
 public:
  int weaponIndex = 0;
  int towerIndex = 0;
  TowerWeaponType weaponType{};

  int GetItemIndex() const override { return weaponIndex; }
  void SetWeaponIndex(int index) { weaponIndex = index; }
  int GetProjectileWeapon() const override { return towerIndex; }
  void SetProjectileWeapon(int parent) { towerIndex = parent; }
  TowerWeaponType GetWeaponType() const { return weaponType; }
  void SetWeaponType(TowerWeaponType type) { weaponType = type; }
};
