/*
 * Finds the first block that covers the player's level and answers from it. Spans and pointers
 * returned look into the asset itself, so they mustn't outlive it.
 */
#include "game/data/records/endless/EndlessModeRewards.h"

float LevelBlock::GetCoefficient(int waveIndex) const {
  if (waveIndex < std::ssize(rewardCoefficients)) return rewardCoefficients.at(static_cast<size_t>(waveIndex));
  // Waves count from 0, hence the 1: with values 2 and 0.5, index 3 beyond a table of three gives
  // 2 + 0.5 * 4 = 4.
  return outOfReachValue + outOfReachMultiplier * static_cast<float>(waveIndex + 1);
}

const GamePrizeRewardItem* LevelBlock::GetOverrideItem(int waveIndex) const {
  // An entry for this wave without a real reward is passed over, and the search goes on.
  for (const RewardOverride& each : overrides)
    if (each.CheckIndex(waveIndex) && each.CheckReward()) return &*each.reward;
  return nullptr;
}

std::span<const GamePrizeRewardItem> EndlessModeRewards::RequestReward(int levelIndex) const {
  const LevelBlock* block = BlockOf(levelIndex);
  if (!block) return {};
  return block->possibleRewards;
}

float EndlessModeRewards::GetCoefficient(int level, int waveIndex) const {
  const LevelBlock* block = BlockOf(level);
  return block ? block->GetCoefficient(waveIndex) : 1;
}

const GamePrizeRewardItem* EndlessModeRewards::GetOverrideItem(int level, int waveIndex) const {
  const LevelBlock* block = BlockOf(level);
  return block ? block->GetOverrideItem(waveIndex) : nullptr;
}

const LevelBlock* EndlessModeRewards::BlockOf(int level) const {
  for (const LevelBlock& block : levelBlocks)
    if (block.CheckLevel(level)) return &block;
  return nullptr;
}
