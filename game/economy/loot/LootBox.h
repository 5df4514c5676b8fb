#pragma once
#include <optional>
#include "runtime/object/Fields.h"

class GamePrizeUniqueItemsContainer;
class LootBoxData;
class RandomRewardData;

// A chest as a level carries it: what kind it is, what it draws from, and how generous it is.
struct LootBox {
  Ref<LootBoxData> relatedData;
  Ref<RandomRewardData> rewardData;
  float rewardMultiplier = 1;
  RECORD(relatedData, rewardData, rewardMultiplier)

  std::string NameKey() const;
  std::optional<GamePrizeUniqueItemsContainer> GetLoot() const;  // drawn anew each time
};
