#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the goods of the seasonal event, by their place in its model. Without the event there are none.
class OtherItemsShopDataLoader : public IndexedShopDataLoader {
 public:
  OtherItemsShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::EventItems) {}

  ShopDataPtr LoadOneItem(int position) override;
  AdditionalShopData AdditionalDataChanged() override;

 protected:
  std::vector<int> ListItems() override;
};
