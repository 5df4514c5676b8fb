/*
 * The record of one endless day and the reward type it hands out. Seeds, received flags and
 * counters are saved; the rewards themselves are rebuilt after loading, by StartRewardRestore and
 * then AddReward and AddBlockReward with restore set. Until that is done the flags are known but
 * there is nothing to receive.
 */
#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"

// What a wave, or a block of five, pays.
class EndlessWaveReward {
 public:
  EndlessWaveReward(const GamePrizeRewardItem& rewardItem, float multiplier)
      : rewardItem(rewardItem), multiplier(multiplier) {}

  const GamePrizeRewardItem& RewardItem() const { return rewardItem; }
  float Multiplier() const { return multiplier; }  // of the item's count

 private:
  GamePrizeRewardItem rewardItem;
  float multiplier;
};

// One day of the endless mode. Its rewards are not saved: they are drawn again from their seeds.
class EndlessGeneratorData {
 public:
  // The names and the fields are two lists in the same order, so a new field needs its place in
  // both. The rewards are left out on purpose, as they follow from the seeds.
  RECORD_AS(
      "_received, _seeds, _blockReceived, _levelIndex, _weaponIndex, _towerIndex, _lastWaveIndex, _maxLevelIndex, "
      "_attemptCount, _spawnedBosses",
      received, seeds, blockReceived, levelIndex, weaponIndex, towerIndex, lastWaveIndex, maxLevelIndex, attemptCount,
      spawnedBosses)

  int LevelIndex() const { return levelIndex; }
  int WeaponIndex() const { return weaponIndex; }
  int TowerIndex() const { return towerIndex; }
  int LastWaveIndex() const { return lastWaveIndex; }
  int MAXLevelIndex() const { return maxLevelIndex; }
  int AttemptCount() const { return attemptCount; }
  const std::vector<std::string>& SpawnedBosses() const { return spawnedBosses; }
  void SetIndexes(int level, int weapon, int tower);
  void SetLastWaveIndex(int index) { lastWaveIndex = index; }
  void SetMaxLevelIndex(int index) { maxLevelIndex = index; }
  void SetAttemptCount(int count) { attemptCount = count; }
  void AddSpawnedBoss(const std::string& name);

  int SeedCount() const { return static_cast<int>(seeds.size()); }
  // Throws std::out_of_range for a block that has no seed, so compare with SeedCount first.
  int GetSeed(int block) const { return seeds.at(block); }
  void AddSeed(int seed) { seeds.push_back(seed); }
  // The seeds serve as the day's identity. Two records without seeds count as the same day.
  bool IsSameDayAs(const EndlessGeneratorData& other) const { return seeds == other.seeds; }

  // Counts the rewards drawn so far, not the flags, so it is 0 right after loading.
  int RewardCount() const { return static_cast<int>(rewards.size()); }
  int BlockRewardCount() const { return static_cast<int>(blockRewards.size()); }
  void StartRewardRestore();  // what has been received stays so
  // Set restore only when the flag for this reward was loaded with the record.
  void AddReward(const EndlessWaveReward& reward, bool restore);
  void AddBlockReward(const EndlessWaveReward& reward, bool restore);
  const EndlessWaveReward* GetReward(int index) const;
  const EndlessWaveReward* GetBlockReward(int index) const;
  bool IsRewardReceived(int index) const;
  bool IsBlockRewardReceived(int index) const;
  void ReceiveReward(int index);  // once
  void ReceiveBlockReward(int index);

 private:
  // Flags are 0 or 1, and received[i] belongs to rewards[i], as blockReceived[i] does to
  // blockRewards[i].
  std::vector<int> received, seeds, blockReceived;
  int levelIndex = 0, weaponIndex = 0, towerIndex = 0;  // the player's, when the day began
  int lastWaveIndex = 0, maxLevelIndex = 0, attemptCount = 0;
  std::vector<std::string> spawnedBosses;
  std::vector<EndlessWaveReward> rewards, blockRewards;
};
