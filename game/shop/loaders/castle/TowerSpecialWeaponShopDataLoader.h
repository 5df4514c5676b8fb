#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the weapons for a tower's special slot.
class TowerSpecialWeaponShopDataLoader : public IndexedShopDataLoader {
 public:
  TowerSpecialWeaponShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::TowerSpecialSlot) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
};
