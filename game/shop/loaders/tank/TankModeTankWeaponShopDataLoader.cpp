/*
 * Builds the records of the tank's main weapons and marks the selected one.
 */
#include "game/shop/loaders/tank/TankModeTankWeaponShopDataLoader.h"

#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/shop/items/tank/TankModeWeaponShopData.h"

ShopDataPtr TankModeTankWeaponShopDataLoader::LoadOneItem(int uid) {
  auto record = std::make_shared<TankModeWeaponShopData>();
  record->itemIndex = uid;
  // The tab is the place in the list, not the uid: among the uids 4, 7 and 9, weapon 7 gets tab 1.
  record->tabIndex = PositionOf(uid, -1);
  Describe(*record, TankModeManager::WeaponsDataContainer()[uid]->ShopData(), *Garage().Weapons()[uid]);
  return record;
}

AdditionalShopData TankModeTankWeaponShopDataLoader::AdditionalDataChanged() {
  return ListData({.upgradable = true}, {PositionOf(Garage().SelectedWeaponUid())});
}
