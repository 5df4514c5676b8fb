/*
 * Builds records of defences that are counted rather than upgraded, and reports the chosen ones as
 * positions in the list.
 */
#include "game/shop/loaders/castle/GroundDefenceShopDataLoader.h"

#include "game/data/inventory/GroundDefenceManager.h"
#include "game/shop/items/castle/GroundDefenceShopData.h"

using Logic::Global::GroundDefenceManager;

ShopDataPtr GroundDefenceShopDataLoader::LoadOneItem(int index) {
  const GroundDefenceManager& defences = *GroundDefenceManager::instance;
  auto record = std::make_shared<GroundDefenceShopData>();
  record->itemOriginalIndex = index;
  record->itemNameKey = defences.GetDefenceItemNameKey(index);
  record->currentShopIcon = defences.GetDefenceSprite(index);
  record->currentDescription = defences.GetDefenceDescription(index);
  record->itemCount = defences.GetDefenceCount(index);
  record->itemCost = defences.GetDefenceCost(index);
  ReadProduct(*record, defences, index);
  // Has to stand between its neighbours: ReadProduct may have hidden the record, and SetOpenLevel
  // may still hide it for its level, which a later reset would undo.
  record->skipInScroll = false;  // no defence waits for the player's bundle
  SetOpenLevel(*record, defences.GetItemOpenLevel(index));
  return record;
}

AdditionalShopData GroundDefenceShopDataLoader::AdditionalDataChanged() {
  // The selection can hold several entries. A chosen defence that isn't listed becomes NoItem, and
  // the others keep their order.
  return ListData({.selectControlable = true, .stackable = true},
                  PositionsOf(GroundDefenceManager::instance->GetAllSelctedDefences()));
}
