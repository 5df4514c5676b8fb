/*
 * Adds to the companion base just the kind and the two overrides that choose the inventory.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/castle/CompanionShopDataLoader.h"

// Lists the lamps.
class PassiveLightShopDataLoader : public CompanionShopDataLoader {
 public:
  // The kind decides which indexes the sorter is asked for.
  PassiveLightShopDataLoader() : CompanionShopDataLoader(ShopPanelDataType::PassiveLight) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
