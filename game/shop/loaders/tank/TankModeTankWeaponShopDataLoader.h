/*
 * Ties the weapons panel to a loader that takes weapon uids and marks the weapon selected in the
 * garage.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the tank's main weapons.
class TankModeTankWeaponShopDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankWeaponShopDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Weapons) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;
};
