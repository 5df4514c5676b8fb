/*
 * Adds to the companion base just the kind and the overrides that read the pets' inventory.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/castle/CompanionShopDataLoader.h"

// Lists the pets.
class PlayerPetShopDataLoader : public CompanionShopDataLoader {
 public:
  PlayerPetShopDataLoader() : CompanionShopDataLoader(ShopPanelDataType::Pets) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
