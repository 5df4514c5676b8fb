/*
 * Ties a loot box's data to its reward data and a reward multiplier.
 */
#pragma once
#include "runtime/object/Fields.h"

class LootBoxData;
class RandomRewardData;

struct LootBox {
  Ref<LootBoxData> _relatedData;
  Ref<RandomRewardData> _rewardData;
  float _rewardMultiplier = 1;
  RECORD(_relatedData, _rewardData, _rewardMultiplier)
};
