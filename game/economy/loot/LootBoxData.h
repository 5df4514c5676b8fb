#pragma once
#include "game/economy/loot/RandomRewardCategoryChance.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "runtime/content/Asset.h"

class RandomRewardData;
class Sprite;

using LootBoxItem = RandomRewardCategoryChance;

// What a kind of chest holds: first what is guaranteed, then draws, then the filler.
class LootBoxData : public Asset {
 public:
  std::string nameKey, descriptionKey;
  Ref<Sprite> itemIcon;
  bool onlyUniques = false;
  int outRewardCount = 3;
  GamePrizeRewardItem dummyItem;
  std::vector<GamePrizeRewardItem> guaranteedDrops;
  std::vector<RandomRewardCategoryType> guaranteedCategory;
  std::vector<LootBoxItem> lootBoxItems;  // with large weights: the first gains 1, and the last loses 1
  FIELDS(LootBoxData, Asset, nameKey, descriptionKey, itemIcon, onlyUniques, outRewardCount, dummyItem, guaranteedDrops,
         guaranteedCategory, lootBoxItems)

  void GetRewards(GamePrizeUniqueItemsContainer& selected, const RandomRewardData& rewardData,
                  float rewardMultiplier) const;

 private:
  static constexpr int mostDraws = 50;

  bool TryPut(GamePrizeUniqueItemsContainer& selected, const std::optional<GamePrizeRewardItem>& reward) const;
};

// The chest of a level.
class LevelDataChest : public LootBoxData {
  FIELDS(LevelDataChest, LootBoxData)
};
