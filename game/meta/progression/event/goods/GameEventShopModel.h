#pragma once
#include "game/core/text/TextKey.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "runtime/content/Asset.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global::GameEvents {
ENUM(ItemType, Artifact = 0, Armour = 1)

struct ShopItem {
  ItemType type = ItemType::Artifact;
  GamePrizeRewardItem gameItem;  // of an armour: its set of clothes
  int originalIndex = 0;
  int amount = 0;
  Ref<Sprite> sprite;
  TextKey tittleNameKey, descriptionKey;
  bool canBoughtAsIAP = false;
  RECORD(type, gameItem, originalIndex, amount, sprite, tittleNameKey, descriptionKey, canBoughtAsIAP)
};

// The event's goods, as the shop lists them.
class GameEventShopModel : public Asset {
 public:
  std::vector<ShopItem> items;
  FIELDS(GameEventShopModel, Asset, items)

  int GetItemsAmount() const { return static_cast<int>(items.size()); }
  const ShopItem& GetItem(int itemIndex);  // with what the player has of it now
};
}  // namespace Logic::Global::GameEvents
