#pragma once
#include "game/economy/loot/RandomRewardCategoryChance.h"
#include "runtime/content/Asset.h"
#include "runtime/object/Fields.h"

// How likely a sector wins, and how likely it holds each category of prize.
struct FortuneWheelRewardStage : IRewardCategoryChanceHolder {
  std::string name;
  int sectorChance = 0;  // 0 to 1000
  std::vector<RandomRewardCategoryChance> chances;
  RECORD(name, sectorChance, chances)

  int SectorChance() const { return sectorChance; }
  int Count() const override { return static_cast<int>(chances.size()); }
  const RandomRewardCategoryChance& operator[](int index) const override { return chances.at(index); }
};

// The chances of one kind of sector.
class FortuneWheelRewardChancesData : public Asset {
 public:
  FortuneWheelRewardStage defaultReward;
  FIELDS(FortuneWheelRewardChancesData, Asset, defaultReward)

  const FortuneWheelRewardStage& DefaultReward() const { return defaultReward; }
};
