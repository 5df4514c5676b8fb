#pragma once
#include "runtime/content/Asset.h"

struct LevelReward {
  int Gold = 0, Jewel = 0;
  RECORD(Gold, Jewel)
};

// What the first win of a level pays.
class LevelRewardData : public Asset {
 public:
  LevelReward Reward{500, 20};
  FIELDS(LevelRewardData, Asset, Reward)
};
