/*
 * Adds to the companion base just the kind and the two overrides that choose the inventory.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/castle/CompanionShopDataLoader.h"

// Lists the spotlights.
class SpotlightShopDataLoader : public CompanionShopDataLoader {
 public:
  // The kind decides which indexes the sorter is asked for.
  SpotlightShopDataLoader() : CompanionShopDataLoader(ShopPanelDataType::Spotlight) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
