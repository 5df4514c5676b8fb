/*
 * Ties the tank panel to a loader that takes platform uids and marks the platform selected in the
 * garage.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the tank's platforms.
class TankModeTankPlatformShopDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankPlatformShopDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Tank) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;
};
