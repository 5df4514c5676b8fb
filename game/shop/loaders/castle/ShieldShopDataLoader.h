/*
 * Leaves the listing to the base class and supplies just the records and the selection.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the castle's shields.
class ShieldShopDataLoader : public IndexedShopDataLoader {
 public:
  // The kind picks the sorter's list.
  ShieldShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::Shields) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
