/*
 * Builds shield records from ShieldController, with upgrade state and price, and reports the one
 * selected shield by position. Both icons come from the same big sprite.
 */
#include "game/shop/loaders/castle/ShieldShopDataLoader.h"

#include "game/data/inventory/ShieldController.h"
#include "game/shop/items/castle/ShieldShopData.h"

using Logic::Global::ShieldController;

ShopDataPtr ShieldShopDataLoader::LoadOneItem(int index) {
  const ShieldController& shields = *ShieldController::instance;
  auto record = std::make_shared<ShieldShopData>();
  // Holds the shield's item index, which can differ from its position in the list.
  record->weaponIndex = index;
  record->itemNameKey = shields.GetShieldItemNameKey(index);
  record->currentShopIcon = record->bigShopIcon = shields.GetShieldBigSprite(index);
  record->currentDescription = shields.GetShieldDescription(index);
  record->isBought = shields.IsShieldBought(index);
  record->upgrade = shields.GetShieldUpgrade(index);
  record->maxUpgrade = shields.GetShieldMaxUpgrade(index);
  record->itemCost = shields.GetShieldCost(index);
  record->upgradeCost = shields.GetUpgradeCostByIndex(index);
  // Comes before SetOpenLevel, because ReadProduct assigns skipInScroll and would otherwise show a
  // shield again that its level has hidden.
  ReadProduct(*record, shields, index);
  SetOpenLevel(*record, shields.GetItemOpenLevel(index));
  return record;
}

AdditionalShopData ShieldShopDataLoader::AdditionalDataChanged() {
  return ListData({.upgradable = true, .selectControlable = true},
                  {PositionOf(ShieldController::instance->GetSelectedShield())});
}
