/*
 * Builds tower records with their current and next look, and decides which towers can be bought
 * yet.
 */
#include "game/shop/loaders/castle/TowerShopDataLoader.h"

#include "game/data/inventory/PlayerTowerManager.h"
#include "game/shop/items/castle/TowerShopData.h"

using Logic::Global::PlayerTowerManager;

ShopDataPtr TowerShopDataLoader::LoadOneItem(int index) {
  const PlayerTowerManager& towers = *PlayerTowerManager::instance;
  auto record = std::make_shared<TowerShopData>();
  record->itemOriginalIndex = index;
  record->itemNameKey = towers.GetTowerItemNameKey(index);
  record->SetItemSprite(towers.GetSpriteForShop(index), towers.GetNextUpgradeShopIcon(index));
  record->SetItemDescription(towers.GetTowerDescription(index), towers.GetNextUpgradeDescription(index));
  // The first tower and those unlocked by level can be bought; tower 3 otherwise needs tower 2 to
  // be bought. The test for 0 also keeps index - 1 from becoming -1. It counts by item index, so
  // the order of the list doesn't matter.
  record->canBuy = index == 0 || towers.GetTowerUnlockByLevel(index) ? 1 : towers.GetTowerIsBought(index - 1);
  record->isBought = towers.GetTowerIsBought(index);
  record->upgrade = towers.GetTowerUpgrade(index);
  record->maxUpgrade = towers.GetMaxUpgrade(index);
  record->itemCost = towers.GetTowerPurchaseCost(index);
  record->upgradeCost = towers.GetTowerUpgradeCost(index);
  SetOpenLevel(*record, towers.GetItemOpenLevel(index));
  return record;
}

AdditionalShopData TowerShopDataLoader::AdditionalDataChanged() {
  // Upgradable is the one trait set here, and a selected tower that isn't listed becomes NoItem.
  return ListData({.upgradable = true}, {PositionOf(PlayerTowerManager::instance->GetSelectedTower())});
}
