/*
 * Ties the Weapons panel to a loader that builds a record for a weapon index and reports the
 * selected catapult.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the castle's weapons.
class WeaponShopDataLoader : public IndexedShopDataLoader {
 public:
  WeaponShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::Weapons) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
