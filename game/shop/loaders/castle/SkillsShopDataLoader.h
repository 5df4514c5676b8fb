/*
 * Leaves the listing to the base class and supplies just the records and the slots.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the castle's skills.
class SkillsShopDataLoader : public IndexedShopDataLoader {
 public:
  // The kind picks the sorter's list.
  SkillsShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::Skills) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
