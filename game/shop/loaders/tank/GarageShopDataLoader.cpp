/*
 * Turns an item's shop data and an upgrade into the prices, texts and pictures of its record.
 */
#include "game/shop/loaders/tank/GarageShopDataLoader.h"

#include "runtime/graphics/Sprite.h"

namespace {
// A table that ends too early goes on with its last entry.
template <class T>
T EntryAtUpgrade(const std::vector<T>& table, int upgrade) {
  // With three entries, upgrade 1 reads entry 1 and upgrade 5 reads entry 2. An empty table gives
  // a default value.
  return table.empty() ? T() : table[std::min<size_t>(upgrade, table.size() - 1)];
}

Ref<Sprite> IconAtUpgrade(const TankModeModuleShopData& data, int upgrade) {
  // Icons do not repeat their last entry: from MaxUpgrade on the result is null.
  return upgrade < data.MaxUpgrade() ? data.ShopIcon()[upgrade] : nullptr;
}
}  // namespace

void GarageShopDataLoader::Describe(ShopData& record, const TankModeModuleShopData& data, int upgrade) {
  record.itemCost = data.purchaseCost;
  record.upgradeCost = EntryAtUpgrade(data.upgradesCost, upgrade);
  record.itemNameKey = EntryAtUpgrade(data.shopNameKeys, upgrade);
  record.currentShopIcon = IconAtUpgrade(data, upgrade);
  record.currentDescription = EntryAtUpgrade(data.shopDescriptionKeys, upgrade);
  // The record's own upgrade fields decide here, not the upgrade argument.
  if (HasNextUpgrade(record)) {
    record.nextUpgradeShopIcon = IconAtUpgrade(data, upgrade + 1);
    record.nextUpgradeDescription = EntryAtUpgrade(data.shopDescriptionKeys, upgrade + 1);
  }
  SetOpenLevel(record, data.opensOnLevel);
}
