/*
 * Ties the skills panel to a loader that takes skill uids and reports the skills in the selected
 * slots.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

// Lists the tank's skills.
class TankModeTankSkillsShopDataLoader : public GarageShopDataLoader {
 public:
  TankModeTankSkillsShopDataLoader() : GarageShopDataLoader(ShopPanelDataType::TankMode_Skills) {}

  ShopDataPtr LoadOneItem(int uid) override;
  AdditionalShopData AdditionalDataChanged() override;
};
