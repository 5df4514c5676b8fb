/*
 * Keeps the rewards of a day beside the flags that tell which were received. The lists run in
 * parallel: a new reward appends a flag of 0, and a restored one finds its flag already loaded.
 * Receiving goes through GrantOnce, which pays and then sets the flag.
 */
#include "game/modes/endless/access/EndlessGeneratorData.h"

#include "game/economy/rewards/GamePrizeHelper.h"

namespace {

// The pointer leads into the vector, so it holds only until a reward is added or a restore begins.
const EndlessWaveReward* RewardAt(const std::vector<EndlessWaveReward>& rewards, int index) {
  return index >= 0 && index < std::ssize(rewards) ? &rewards[index] : nullptr;
}

bool IsFlagSet(const std::vector<int>& flags, int index) {
  return index >= 0 && index < std::ssize(flags) && flags[index] == 1;
}

void GrantOnce(const EndlessWaveReward* reward, std::vector<int>& flags, int index) {
  // A reward that was found proves the index is not negative, so only the upper bound of the flags
  // is left to check.
  if (!reward || index >= std::ssize(flags) || flags[index] != 0) return;
  GamePrizeHelper::ReceiveReward(reward->RewardItem(), true, false, false, reward->Multiplier());
  flags[index] = 1;
}

}  // namespace

void EndlessGeneratorData::SetIndexes(int level, int weapon, int tower) {
  levelIndex = level;
  weaponIndex = weapon;
  towerIndex = tower;
}

void EndlessGeneratorData::AddSpawnedBoss(const std::string& name) {
  // Keeps the order of first appearance and ignores a name that is already there.
  if (!std::ranges::count(spawnedBosses, name)) spawnedBosses.push_back(name);
}

void EndlessGeneratorData::StartRewardRestore() {
  rewards.clear();
  blockRewards.clear();
}

void EndlessGeneratorData::AddReward(const EndlessWaveReward& reward, bool restore) {
  rewards.push_back(reward);
  // A day loaded with 10 flags gets its 10 rewards back with restore set. Without it there would
  // be 20 flags, and the next new wave would read a flag that isn't its own.
  if (!restore) received.push_back(0);
}

void EndlessGeneratorData::AddBlockReward(const EndlessWaveReward& reward, bool restore) {
  blockRewards.push_back(reward);
  if (!restore) blockReceived.push_back(0);
}

const EndlessWaveReward* EndlessGeneratorData::GetReward(int index) const { return RewardAt(rewards, index); }

const EndlessWaveReward* EndlessGeneratorData::GetBlockReward(int index) const { return RewardAt(blockRewards, index); }

bool EndlessGeneratorData::IsRewardReceived(int index) const { return IsFlagSet(received, index); }

bool EndlessGeneratorData::IsBlockRewardReceived(int index) const { return IsFlagSet(blockReceived, index); }

void EndlessGeneratorData::ReceiveReward(int index) { GrantOnce(GetReward(index), received, index); }

void EndlessGeneratorData::ReceiveBlockReward(int index) { GrantOnce(GetBlockReward(index), blockReceived, index); }
