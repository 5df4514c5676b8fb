#pragma once
#include "game/core/util/CoreModule.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/records/ShopPanelDataType.h"

// Least form: goods stand in the order of their lists.
class ShopSorterModule : public CoreModule {
  FIELDS(ShopSorterModule, CoreModule)

 public:
  static int TransformIndexForSelectedItem(ShopPanelDataType, int originalIndex) { return originalIndex; }
  static std::vector<TowerWeaponType> RequestTowerSlotSortingIndexes(int towerIndex, int slotIndex) {
    return Logic::Global::PlayerTowerManager::instance->GetAllWeaponsForTowerSlot(towerIndex, slotIndex);
  }
};
