/*
 * Connects the passive light data of DarkModeManager to the shared record filling of
 * CompanionShopDataLoader.
 */
#include "game/shop/loaders/castle/PassiveLightShopDataLoader.h"

#include "game/level/night/DarkModeManager.h"
#include "game/shop/items/castle/PassiveLightShopData.h"

ShopDataPtr PassiveLightShopDataLoader::LoadOneItem(int index) {
  auto record = std::make_shared<PassiveLightShopData>();
  record->weaponIndex = index;
  // Describe doesn't set the record's index, so that is done here beforehand.
  Describe(*record, DarkModeManager::instance->passiveLightData, index);
  return record;
}

AdditionalShopData PassiveLightShopDataLoader::AdditionalDataChanged() {
  return ListWithSelected(DarkModeManager::instance->passiveLightData.GetSelectedItem());
}
