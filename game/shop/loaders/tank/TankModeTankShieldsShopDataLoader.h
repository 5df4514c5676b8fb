/*
 * Ties the shields panel to a loader that takes shield uids and marks the shield selected in the
 * garage.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the tank's shields.
class TankModeTankShieldsShopDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankShieldsShopDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Shields) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;
};
