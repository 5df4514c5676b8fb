/*
 * Adds stock and store purchase to a tank part; its opening rule reads isBought, not the stock.
 */
#pragma once

#include "game/shop/items/tank/TankEquipmentShopData.h"

// A sub-weapon, by its uid.
class TankSubWeaponsShopData : public WithProduct<WithStock<TankEquipmentShopData>> {
 public:
  int weaponIndex = 0;

  int GetItemIndex() const override { return weaponIndex; }
  void SetWeaponIndex(int index) { weaponIndex = index; }
};
