/*
 * Builds the records of the tank's shields and marks the selected one. The selection can be
 * absent, in which case NoItem is looked up instead.
 */
#include "game/shop/loaders/tank/TankModeTankShieldsShopDataLoader.h"

#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/shop/items/tank/TankModeShieldShopData.h"

ShopDataPtr TankModeTankShieldsShopDataLoader::LoadOneItem(int uid) {
  auto record = std::make_shared<TankModeShieldShopData>();
  record->weaponIndex = uid;
  Describe(*record, TankModeManager::ShieldsDataContainer()[uid]->ShopData(), *Garage().Shields()[uid]);
  // Describe sets currentShopIcon, so the copy has to come after it.
  record->bigShopIcon = record->currentShopIcon;
  return record;
}

AdditionalShopData TankModeTankShieldsShopDataLoader::AdditionalDataChanged() {
  return ListData({.upgradable = true, .selectControlable = true},
                  {PositionOf(Garage().SelectedShieldUid().value_or(NoItem))});
}
