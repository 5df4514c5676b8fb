/*
 * Builds the records of the tank platforms and marks the selected one. One uid finds both the shop
 * data and the player's platform.
 */
#include "game/shop/loaders/tank/TankModeTankPlatformShopDataLoader.h"

#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/shop/items/tank/TankModePlatrofmShopData.h"

ShopDataPtr TankModeTankPlatformShopDataLoader::LoadOneItem(int uid) {
  const TankModeModuleShopData& data = TankModeManager::TanksDataContainer()[uid]->ShopData();
  auto platform = Garage().Tanks()[uid];
  auto record = std::make_shared<TankModePlatrofmShopData>();
  record->itemIndex = uid;
  record->isBought = platform->IsBought();
  // Prices and pictures follow the platform's real upgrade, passed to Describe below as a number.
  // That overload leaves this field as set.
  record->upgrade = 1;
  record->maxUpgrade = data.MaxUpgrade();
  Describe(*record, data, platform->Upgrade());
  return record;
}

AdditionalShopData TankModeTankPlatformShopDataLoader::AdditionalDataChanged() {
  return ListData({}, {PositionOf(Garage().SelectedTankUid())});
}
