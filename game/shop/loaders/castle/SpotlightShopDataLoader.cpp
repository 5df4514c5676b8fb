/*
 * Connects the spotlight data of DarkModeManager to the shared record filling of
 * CompanionShopDataLoader.
 */
#include "game/shop/loaders/castle/SpotlightShopDataLoader.h"

#include "game/level/night/DarkModeManager.h"
#include "game/shop/items/castle/SpotlightShopData.h"

ShopDataPtr SpotlightShopDataLoader::LoadOneItem(int index) {
  auto record = std::make_shared<SpotlightShopData>();
  record->weaponIndex = index;
  // Describe doesn't set the record's index, so that is done here beforehand.
  Describe(*record, DarkModeManager::instance->spotlightData, index);
  return record;
}

AdditionalShopData SpotlightShopDataLoader::AdditionalDataChanged() {
  return ListWithSelected(DarkModeManager::instance->spotlightData.GetSelectedItem());
}
