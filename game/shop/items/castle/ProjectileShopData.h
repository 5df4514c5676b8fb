#pragma once

#include "game/shop/items/ShopDataTraits.h"

// A projectile of one weapon, the castle's or the tank's.
class ProjectileShopData : public WithStock<ShopData> {
 public:
  int projectileIndex = 0;
  int weaponIndex = 0;  // its position

  int GetItemIndex() const override { return projectileIndex; }
  void SetProjectileIndex(int index) { projectileIndex = index; }
  int GetProjectileWeapon() const override { return weaponIndex; }
  void SetProjectileWeapon(int parent) { weaponIndex = parent; }
};
