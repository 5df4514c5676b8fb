#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/castle/ProjectilesShopDataLoader.h"

// Lists what one of the tank's weapons can shoot.
class TankModeProjectilesShopDataLoader : public ProjectilesShopDataLoader {
 public:
  TankModeProjectilesShopDataLoader() : ProjectilesShopDataLoader(ShopPanelDataType::TankMode_Projectiles) {}

  AdditionalShopData AdditionalDataChanged() override;

 protected:
  std::vector<int> ListItems() override;
};
