#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the towers, which are bought in their order.
class TowerShopDataLoader : public IndexedShopDataLoader {
 public:
  TowerShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::Towers) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
