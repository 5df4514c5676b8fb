/*
 * Ties the modules panel to a loader that works on one platform at a time.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the modules of one platform.
class TankModeTankPartsShopDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankPartsShopDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Modules) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;

 protected:
  // Uid of the platform listed last; it stays -1 until ListItems has run.
  int tankUid = -1;

  std::vector<int> ListItems() override;
};
