/*
 * Holds the event's goods as plain records and hands them out by value. Nothing is looked up here,
 * so amount and originalIndex come back just as the asset holds them.
 */
#pragma once

#include "game/core/text/TextKey.h"
#include "runtime/content/Asset.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global::GameEvents {
ENUM(ItemType, Artifact = 0, Armour = 1)

struct ShopItem {
  ItemType type = ItemType::Artifact;
  int originalIndex = 0;
  int amount = 0;
  Ref<Sprite> sprite;
  TextKey tittleNameKey, descriptionKey;
  bool canBoughtAsIAP = false;
  RECORD(type, originalIndex, amount, sprite, tittleNameKey, descriptionKey, canBoughtAsIAP)
};

// Least form: hands out its items as they are written.
class GameEventShopModel : public Asset {
 public:
  std::vector<ShopItem> items;
  FIELDS(GameEventShopModel, Asset, items)

  int GetItemsAmount() const { return static_cast<int>(items.size()); }
  // The caller gets a copy and cannot change the list. An index outside 0 to GetItemsAmount() - 1
  // makes at() throw.
  ShopItem GetItem(int itemIndex) const { return items.at(itemIndex); }
};
}  // namespace Logic::Global::GameEvents
