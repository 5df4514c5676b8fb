#pragma once

#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the tank's platforms.
class TankModeTankPlatformShopDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankPlatformShopDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Tank) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;
};
