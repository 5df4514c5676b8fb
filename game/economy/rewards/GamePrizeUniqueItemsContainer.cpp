/*
 * Collects rewards in a list and keeps equal ones together, with equality decided by CompareTo.
 * Searches run from the front, so the earliest match is the one found or removed.
 */
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"

#include <algorithm>

// Only the count is added on a match. The upgrade and the main mark remain those of the first
// entry.
void GamePrizeUniqueItemsContainer::Add(const GamePrizeRewardItem& item) {
  if (GamePrizeRewardItem* same = FindSame(item))
    same->itemCount += item.itemCount;
  else
    itemList.push_back(item);
}

// Taken by value, so a list can be added to itself without growing while it is being walked.
void GamePrizeUniqueItemsContainer::Add(GamePrizeUniqueItemsContainer container) {
  for (const GamePrizeRewardItem& item : container) Add(item);
}

bool GamePrizeUniqueItemsContainer::TryAddUnique(const GamePrizeRewardItem& item) {
  if (FindSame(item)) return false;
  itemList.push_back(item);
  return true;
}

bool GamePrizeUniqueItemsContainer::TryGetItem(ShopPanelDataType kind, GamePrizeRewardItem*& item) {
  auto found = std::ranges::find(itemList, kind, &GamePrizeRewardItem::itemType);
  item = found != itemList.end() ? &*found : nullptr;
  return item;
}

// An index outside the list is ignored, unlike in operator[], which throws.
void GamePrizeUniqueItemsContainer::RemoveItem(int index) {
  if (index >= 0 && index < Count()) itemList.erase(itemList.begin() + index);
}

void GamePrizeUniqueItemsContainer::RemoveItem(ShopPanelDataType kind) {
  auto found = std::ranges::find(itemList, kind, &GamePrizeRewardItem::itemType);
  if (found != itemList.end()) itemList.erase(found);
}

GamePrizeRewardItem* GamePrizeUniqueItemsContainer::FindSame(const GamePrizeRewardItem& item) {
  for (GamePrizeRewardItem& entry : itemList)
    if (entry.CompareTo(item) == 0) return &entry;
  return nullptr;
}
