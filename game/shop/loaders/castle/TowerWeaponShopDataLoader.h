#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists the weapons that one slot of a tower takes.
class TowerWeaponShopDataLoader : public IndexedShopDataLoader {
 public:
  TowerWeaponShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::TowerSlot) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;

 protected:
  int TowerWithSlot() const;  // -1 when the parent has no such slot
  std::vector<int> ListItems() override;
};
