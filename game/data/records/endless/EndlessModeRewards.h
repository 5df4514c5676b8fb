#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "runtime/content/Asset.h"

// A fixed reward for one wave.
struct RewardOverride {
  int waveIndex = 0;
  std::optional<GamePrizeRewardItem> reward;
  RECORD(waveIndex, reward)

  bool CheckIndex(int index) const { return index == waveIndex; }
  bool CheckReward() const { return reward && reward->itemType != ShopPanelDataType::None; }
};

// What waves pay to players whose progress lies from minLevel up to, but not at, maxLevel.
struct LevelBlock {
  int minLevel = 0, maxLevel = 0;
  std::vector<float> rewardCoefficients;                // by wave
  float outOfReachValue = 0, outOfReachMultiplier = 0;  // beyond them, a straight line
  std::vector<RewardOverride> overrides;
  std::vector<GamePrizeRewardItem> possibleRewards;
  RECORD(minLevel, maxLevel, rewardCoefficients, outOfReachValue, outOfReachMultiplier, overrides, possibleRewards)

  bool CheckLevel(int level) const { return minLevel <= level && level < maxLevel; }
  float GetCoefficient(int waveIndex) const;
  const GamePrizeRewardItem* GetOverrideItem(int waveIndex) const;
};

// The rewards of the endless mode. A level that no block covers gets none, and a factor of 1.
class EndlessModeRewards : public Asset {
 public:
  std::vector<LevelBlock> levelBlocks;
  FIELDS(EndlessModeRewards, Asset, levelBlocks)

  std::span<const GamePrizeRewardItem> RequestReward(int levelIndex) const;
  float GetCoefficient(int level, int waveIndex) const;
  const GamePrizeRewardItem* GetOverrideItem(int level, int waveIndex) const;

 private:
  const LevelBlock* BlockOf(int level) const;
};
