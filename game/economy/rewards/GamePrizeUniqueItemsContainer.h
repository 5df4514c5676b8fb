#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"

// Rewards in the order in which they came, the same ones merged into one entry.
class GamePrizeUniqueItemsContainer {
 public:
  int Count() const { return static_cast<int>(itemList.size()); }
  GamePrizeRewardItem& operator[](int index) { return itemList.at(index); }
  const GamePrizeRewardItem& operator[](int index) const { return itemList.at(index); }
  auto begin() const { return itemList.begin(); }
  auto end() const { return itemList.end(); }

  void Add(const GamePrizeRewardItem& item);
  void Add(GamePrizeUniqueItemsContainer container);
  bool TryAddUnique(const GamePrizeRewardItem& item);
  bool TryGetItem(ShopPanelDataType kind, GamePrizeRewardItem*& item);  // good until the list changes
  void RemoveItem(int index);
  void RemoveItem(ShopPanelDataType kind);
  void Clear() { itemList.clear(); }

 private:
  GamePrizeRewardItem* FindSame(const GamePrizeRewardItem& item);

  std::vector<GamePrizeRewardItem> itemList;
};
