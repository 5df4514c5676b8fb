#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the sub-weapons, for the slot that is chosen in the shop.
class TankModeTankSubWeaponDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankSubWeaponDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Equipment) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;
};
