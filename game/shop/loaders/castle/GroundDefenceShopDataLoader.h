#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the traps for the ground before the tower.
class GroundDefenceShopDataLoader : public IndexedShopDataLoader {
 public:
  GroundDefenceShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::GroundDefences) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
