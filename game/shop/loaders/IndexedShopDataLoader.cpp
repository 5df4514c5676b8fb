/*
 * Turns the item indexes of one kind into records and translates between item index and position.
 * GetPlayerData has to run first, because it fills the list and the bundle flag that the other
 * methods and LoadOneItem read.
 */
#include "game/shop/loaders/IndexedShopDataLoader.h"

#include "game/data/progress/DataManager.h"
#include "game/economy/ShopSorterModule.h"
#include "game/shop/sorting/ShopCatalogue.h"

void IndexedShopDataLoader::GetPlayerData(const Callback& callback) {
  // Set before the records are loaded, since RequireProduct hides goods by this flag. It stays as
  // it is until the next full load.
  bundleIsLoaded = ShopCatalogue::IsPlayerBundleLoaded();
  indexesList = ListItems();
  ShopSorterModule::KeepAnswered(kind, indexesList);
  ShopDataList records;
  for (int itemIndex : indexesList) records.push_back(LoadOneItem(itemIndex));
  callback(records, AdditionalDataChanged());
}

ShopDataPtr IndexedShopDataLoader::DataItemChanged(int position) {
  return IsIndexOf(indexesList, position) ? LoadOneItem(indexesList[position]) : nullptr;
}

std::vector<int> IndexedShopDataLoader::ListItems() { return ShopSorterModule::AvailableIndexes(kind); }

int IndexedShopDataLoader::ParentItem(ShopPanelDataType parentKind) const {
  std::vector<int> parents = ShopSorterModule::ListedIndexes(parentKind);
  return IsIndexOf(parents, relatedParentItem) ? parents[relatedParentItem] : -1;
}

int IndexedShopDataLoader::PositionOf(int itemIndex, int otherwise) const {
  // With indexes {0, 2, 5}, item 5 is at position 2, and item 3 gives the fallback.
  int position = FirstIndexOf(indexesList, itemIndex);
  return position < 0 ? otherwise : position;
}

std::vector<int> IndexedShopDataLoader::PositionsOf(std::vector<int> itemIndexes) const {
  // Entries that aren't listed become NoItem instead of being dropped, so each slot keeps its
  // place.
  for (int& entry : itemIndexes) entry = PositionOf(entry);
  return itemIndexes;
}

AdditionalShopData IndexedShopDataLoader::ListData(ListTraits traits, std::vector<int> selection) {
  AdditionalShopData list;
  list.isUpgradable = traits.upgradable;
  list.isSelectControlable = traits.selectControlable;
  list.isStackable = traits.stackable;
  list.selectedItem = std::move(selection);
  return list;
}

void IndexedShopDataLoader::SetOpenLevel(ShopData& record, int openLevel) {
  // Level 1 becomes 0. With 30 allowed levels, level 30 becomes 29 and stays visible, while 31
  // becomes 30 and is hidden.
  record.opensAtLevel = openLevel - 1;
  if (record.opensAtLevel >= Logic::Global::DataManager::instance->allowedLevelCount) record.skipInScroll = true;
}
