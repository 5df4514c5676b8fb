/*
 * Offers the weapons that fit one slot of the chosen tower. TowerWithSlot guards both the listing
 * and the mounted mark, so neither works with a slot that the tower lacks. The list keeps the
 * order given by the sorter, whose weapon types are turned into indexes before any record is
 * built.
 */
#include "game/shop/loaders/castle/TowerWeaponShopDataLoader.h"

#include "game/data/inventory/PlayerTowerManager.h"
#include "game/economy/ShopSorterModule.h"
#include "game/shop/items/castle/TowerWeaponShopData.h"

using Logic::Global::PlayerTowerManager;

std::vector<int> TowerWeaponShopDataLoader::ListItems() {
  int tower = TowerWithSlot();
  if (tower < 0) return {};
  std::vector<int> indexes;
  // A type whose index comes back negative is left out: sorted types with the indexes 4, -1 and 7
  // give the list 4, 7.
  for (TowerWeaponType type : ShopSorterModule::RequestTowerSlotSortingIndexes(tower, selecteTowerSlot))
    if (int index = PlayerTowerManager::instance->WeaponTypeToIndex(type); index >= 0) indexes.push_back(index);
  return indexes;
}

ShopDataPtr TowerWeaponShopDataLoader::LoadOneItem(int index) {
  const PlayerTowerManager& towers = *PlayerTowerManager::instance;
  auto record = std::make_shared<TowerWeaponShopData>();
  record->weaponIndex = index;
  record->towerIndex = ParentItem(ShopPanelDataType::Towers);
  record->weaponType = towers.WeaponIndexToType(index);
  record->itemNameKey = towers.GetWeaponItemNameKeyByIndex(index);
  record->currentShopIcon = towers.GetWeaponSpriteByIndex(index);
  record->currentDescription = towers.GetWeaponDescriptionByIndex(index);
  record->itemCount = towers.GetWeaponCountByIndex(index);
  record->itemCost = towers.GetWeaponCostByIndex(index);
  if (towers.TowerWeaponNeedIAPBought(index))
    RequireProduct(*record, towers.GetPurchaseType(index), towers.TowerWeaponIsIAPBought(index));
  SetOpenLevel(*record, towers.GetTowerWeaponItemOpenLevel(index));
  return record;
}

AdditionalShopData TowerWeaponShopDataLoader::AdditionalDataChanged() {
  int tower = TowerWithSlot();
  // Without a usable slot NoItem stands in, and the tower manager is not asked.
  int mounted = tower < 0 ? NoItem : PlayerTowerManager::instance->GetSlotEquipedWeapon(tower, selecteTowerSlot);
  return ListData({.selectControlable = true, .stackable = true}, {PositionOf(mounted)});
}

int TowerWeaponShopDataLoader::TowerWithSlot() const {
  int tower = ParentItem(ShopPanelDataType::Towers);
  // On a tower with 3 slots, slot 2 returns the tower and slot 3 returns -1. A negative tower
  // fails on the first test.
  return tower >= 0 && IsIndexBelow(selecteTowerSlot, PlayerTowerManager::instance->GetTowerSlotCount(tower)) ? tower
                                                                                                              : -1;
}
