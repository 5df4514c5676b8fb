/*
 * Fills the records of the castle's weapons from two sources that share one index.
 * WeaponDataLoader gives names, pictures, texts, prices and the highest upgrade, while DataManager
 * gives what the player has bought and reached. The entry reported as chosen is the catapult
 * selected in DataManager.
 */
#include "game/shop/loaders/castle/WeaponShopDataLoader.h"

#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/shop/items/castle/WeaponShopData.h"

using Logic::Global::DataManager;

ShopDataPtr WeaponShopDataLoader::LoadOneItem(int index) {
  const WeaponDataLoader& weapons = *WeaponDataLoader::instance;
  const DataManager& player = *DataManager::instance;
  auto record = std::make_shared<WeaponShopData>();
  record->itemOriginalIndex = index;
  record->itemNameKey = weapons.GetWeaponNameKey(index);
  // The next upgrade's icon is passed on without a test, so whatever the loader returns at the
  // highest upgrade ends up in the record too.
  record->SetItemSprite(weapons.GetWeaponShopIcon(index), weapons.GetNextUpgradeShopIcon(index));
  record->SetItemDescription(weapons.GetWeaponDescription(index), weapons.GetNextUpgradeDescription(index));
  record->canBuy = player.GetWeaponCanBuy(index);
  record->isBought = player.GetWeaponIsBought(index);
  record->upgrade = player.GetWeaponUpgrade(index);
  record->maxUpgrade = weapons.GetMaxUpgradeLevel(index);
  record->itemCost = weapons.GetWeaponPurchaseCost(index);
  record->upgradeCost = weapons.GetWeaponUpgradeCost(index);
  ReadProduct(*record, weapons, index);
  SetOpenLevel(*record, weapons.GetItemOpenLevel(index));
  return record;
}

AdditionalShopData WeaponShopDataLoader::AdditionalDataChanged() {
  return ListData({.upgradable = true}, {PositionOf(DataManager::instance->GetSelectedCatapult())});
}
