/*
 * Lists goods straight from the event's shop model instead of the sorter, so an item index here is
 * simply a place in that model. ListItems answers none without a model, which keeps the other
 * methods from asking one that isn't there.
 */
#include "game/shop/loaders/castle/OtherItemsShopDataLoader.h"

#include <numeric>

#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/shop/items/castle/OtherItemShopData.h"

namespace GameEvents = Logic::Global::GameEvents;

std::vector<int> OtherItemsShopDataLoader::ListItems() {
  auto model = GameEvents::GameEventsManager::ShopModel();
  std::vector<int> positions(model ? model->GetItemsAmount() : 0);
  // An amount of 3 gives {0, 1, 2}.
  std::iota(positions.begin(), positions.end(), 0);
  return positions;
}

ShopDataPtr OtherItemsShopDataLoader::LoadOneItem(int position) {
  GameEvents::ShopItem item = GameEvents::GameEventsManager::ShopModel()->GetItem(position);
  auto record = std::make_shared<OtherItemShopData>();
  record->itemIndex = item.originalIndex;
  record->itemNameKey = item.tittleNameKey;
  record->currentShopIcon = item.sprite;
  record->currentDescription = item.descriptionKey;
  record->itemCount = item.amount;
  record->isBought = item.amount > 0;
  record->needIap = record->canBoughtItem = item.canBoughtAsIAP;
  // A good that isn't sold as a product counts as already paid for, so the two flags are always
  // opposite.
  record->iapBought = !item.canBoughtAsIAP;
  record->purchaseType = PurchaseType::PRODUCT_artifacts_3;
  // Set directly, not through SetOpenLevel, so the length of the campaign doesn't hide event
  // goods.
  record->opensAtLevel = -1;
  return record;
}

AdditionalShopData OtherItemsShopDataLoader::AdditionalDataChanged() {
  std::vector<int> worn = Logic::Global::ClothesManager::instance->GetAllEquipedSets();
  auto isWornWhole = [&](int position) {
    GameEvents::ShopItem item = GameEvents::GameEventsManager::ShopModel()->GetItem(position);
    // The type is checked because an index alone doesn't tell armour from other goods. Worn sets
    // {4, 4, 4} match item 4 with 3 of 3, but {4, 4, 7} match it with just 2.
    return item.type == GameEvents::ItemType::Armour &&
           std::ranges::count(worn, item.originalIndex) == std::ssize(worn);
  };
  return ListData({.stackable = true}, {FirstIndexWhere(indexesList, isWornWhole)});
}
