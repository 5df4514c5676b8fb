/*
 * Builds the records of the sub-weapons with their amounts and reports which one sits in the
 * chosen slot of the parent panel's platform.
 */
#include "game/shop/loaders/tank/TankModeTankSubWeaponDataLoader.h"

#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/shop/ShopManager.h"
#include "game/shop/items/tank/TankSubWeaponsShopData.h"

ShopDataPtr TankModeTankSubWeaponDataLoader::LoadOneItem(int uid) {
  auto subWeapon = Garage().SubWeapons()[uid];
  auto record = std::make_shared<TankSubWeaponsShopData>();
  record->weaponIndex = uid;
  record->itemCount = subWeapon->AmountComponent().Amount();
  Describe(*record, TankModeManager::SubWeaponsDataContainer()[uid]->ShopData(), *subWeapon);
  record->bigShopIcon = record->currentShopIcon;
  // Describe has just filled this from the cost table, so the reset must come after it.
  record->upgradeCost = 0;
  return record;
}

AdditionalShopData TankModeTankSubWeaponDataLoader::AdditionalDataChanged() {
  // The slot chosen in the shop wins; the loader's own field serves while there is no ShopManager.
  int slot = ShopManager::instance ? ShopManager::instance->TowerSlotIndex : selecteTowerSlot;
  auto platform = Garage().SelectedSubWeapons()[ParentItem(ShopPanelDataType::TankMode_Tank)];
  // A missing platform and a slot out of range both end as -1.
  bool hasSlot = platform && IsIndexOf(platform->Slots().GetAll(), slot);
  return ListData({.selectControlable = true, .stackable = true},
                  {hasSlot ? PositionOf(platform->Slots().GetAll()[slot]->State(), -1) : -1});
}
