/*
 * Builds the shop records for special tower weapons and tells which of them is mounted in the
 * chosen special slot. Both methods read the tower picked in the parent Towers panel, so their
 * results depend on that choice. The data comes from PlayerTowerManager and its special weapon
 * store, which are read here and not changed.
 */
#include "game/shop/loaders/castle/TowerSpecialWeaponShopDataLoader.h"

#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/items/castle/TowerSpecialWeaponShopData.h"

using Logic::Global::PlayerTowerManager;

ShopDataPtr TowerSpecialWeaponShopDataLoader::LoadOneItem(int index) {
  const auto& weapons = *PlayerTowerManager::instance->specialTowerWeapons;
  auto record = std::make_shared<TowerSpecialWeaponShopData>();
  record->weaponIndex = index;
  record->towerIndex = ParentItem(ShopPanelDataType::Towers);
  record->itemNameKey = weapons.GetItemNameKey(index);
  record->isBought = weapons.GetWeaponIsBought(index);
  record->upgrade = weapons.GetWeaponUpgrade(index);
  record->maxUpgrade = weapons.GetWeaponMaxUpgrade(index);
  record->currentShopIcon = weapons.GetCurrentWeaponSprite(index);
  record->currentDescription = weapons.GetCurrentWeaponDescription(index);
  // The upgrade and its maximum must already be in the record, because the test is given nothing
  // else. Without a next upgrade, the next icon and text keep their defaults.
  if (HasNextUpgrade(*record)) {
    record->nextUpgradeShopIcon = weapons.GetNextWeaponSprite(index);
    record->nextUpgradeDescription = weapons.GetNextWeaponDescription(index);
  }
  record->itemCost = weapons.GetSpecialWeaponPurchaseCostByIndex(index);
  record->upgradeCost = weapons.GetCurrentWeaponUpgradeCost(index);
  if (weapons.TowerWeaponNeedIAPBought(index))
    RequireProduct(*record, weapons.GetPurchaseType(index), weapons.TowerWeaponIsIAPBought(index));
  SetOpenLevel(*record, weapons.GetSpecialTowerWeaponItemOpenLevel(index));
  return record;
}

AdditionalShopData TowerSpecialWeaponShopDataLoader::AdditionalDataChanged() {
  const PlayerTowerManager& towers = *PlayerTowerManager::instance;
  int tower = ParentItem(ShopPanelDataType::Towers);
  // The sign is tested first, so a negative parent is never asked for its slot count.
  bool hasSlot = tower >= 0 && IsIndexBelow(selecteTowerSlot, towers.GetTowerSpecialSlotCount(tower));
  int mounted = hasSlot ? towers.GetSpecialSlotEquipedWeapon(tower, selecteTowerSlot) : NoItem;
  // The mounted weapon is reported by its position in the list, not by its weapon index.
  return ListData({.upgradable = true, .selectControlable = true}, {PositionOf(mounted)});
}
