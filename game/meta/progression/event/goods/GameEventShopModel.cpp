/*
 * Brings a shop item up to date with what the player has at the moment it is asked for. Artifacts
 * take their saved count, and armour takes the progress of its body piece.
 */
#include "game/meta/progression/event/goods/GameEventShopModel.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "runtime/Log.h"

namespace Logic::Global::GameEvents {
const ShopItem& GameEventShopModel::GetItem(int itemIndex) {
  // The stored item itself is changed and returned by reference, so a later call for the same
  // index also alters what an earlier caller sees.
  ShopItem& item = items.at(itemIndex);
  if (item.type == ItemType::Artifact) {
    item.amount = GameEventsManager::ArtifacsModel()->GetAmountArtifacts();
    return item;
  }
  const ClothesManager& wardrobe = *ClothesManager::instance;
  // A negative index means the set was not found. The item is then returned with its former amount
  // and originalIndex, and the error is logged.
  if (int set = wardrobe.GetClothesSetIndex(item.gameItem.clothesSetData); set >= 0) {
    item.amount = wardrobe.GetClothesProgress(set, CharacterBodyRegion::Body);
    item.originalIndex = set;
  } else {
    Log::Error("Not found santa armour in data. Len: " + std::to_string(wardrobe.GetTotalClothesSetsCount()));
  }
  return item;
}
}  // namespace Logic::Global::GameEvents
