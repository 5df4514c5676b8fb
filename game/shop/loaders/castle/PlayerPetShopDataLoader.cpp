/*
 * Connects PlayerPetsManager to the shared record filling of CompanionShopDataLoader.
 */
#include "game/shop/loaders/castle/PlayerPetShopDataLoader.h"

#include "game/data/inventory/PlayerPetsManager.h"
#include "game/shop/items/castle/PlayerPetShopData.h"

ShopDataPtr PlayerPetShopDataLoader::LoadOneItem(int index) {
  auto record = std::make_shared<PlayerPetShopData>();
  record->itemIndex = index;
  // Describe leaves the record's index alone, so it is set here, in itemIndex rather than
  // weaponIndex.
  Describe(*record, Logic::Global::PlayerPetsManager::Instance(), index);
  return record;
}

AdditionalShopData PlayerPetShopDataLoader::AdditionalDataChanged() {
  return ListWithSelected(Logic::Global::PlayerPetsManager::Instance().GetSelectedItem());
}
