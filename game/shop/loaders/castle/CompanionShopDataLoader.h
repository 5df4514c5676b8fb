/*
 * Fills the shared part of a companion's record from whatever inventory it is given. The template
 * needs no common base class, just the same method names. A derived loader creates the record,
 * sets its index and calls Describe.
 */
#pragma once

#include "game/shop/items/ShopDataTraits.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lights and pets accompany the tower one at a time, and their inventories answer the same questions.
class CompanionShopDataLoader : public IndexedShopDataLoader {
 protected:
  using IndexedShopDataLoader::IndexedShopDataLoader;

  template <class Inventory>
  static void Describe(UpgradableShopData& record, const Inventory& inventory, int index) {
    record.itemNameKey = inventory.GetItemName(index);
    record.isBought = inventory.GetItemIsBought(index);
    record.upgrade = inventory.GetItemUpgrade(index);
    record.maxUpgrade = inventory.GetMaxUpgrade(index);
    record.currentShopIcon = inventory.GetItemIcon(index);
    record.currentDescription = inventory.GetItemDescription(index);
    // Needs upgrade and maxUpgrade filled in first. With a maximum of 5, upgrade 3 still gets a
    // preview of 4, but upgrade 4 gets none and the next icon and description keep their defaults.
    if (HasNextUpgrade(record)) {
      record.nextUpgradeShopIcon = inventory.GetItemIcon(index, record.upgrade + 1);
      record.nextUpgradeDescription = inventory.GetItemDescription(index, record.upgrade + 1);
    }
    record.itemCost = inventory.GetItemCost(index);
    record.upgradeCost = inventory.GetItemUpgradeCost(index);
    SetOpenLevel(record, inventory.GetItemOpenLevel(index));
  }

  AdditionalShopData ListWithSelected(int index) const {
    return ListData({.upgradable = true, .selectControlable = true}, {PositionOf(index)});
  }
};
