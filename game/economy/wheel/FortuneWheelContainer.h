#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"

// The prize of one sector.
class FortuneWheelReward {
 public:
  FortuneWheelReward() = default;
  FortuneWheelReward(bool isJackpot, const GamePrizeRewardItem& item, int rewardChance, std::string slotName);

  GamePrizeRewardItem Reward() const;  // of the kind None when there is none; throws on what it can't read
  bool IsJackpot() const { return s == 1; }
  int RewardChance() const { return c; }
  const std::string& SlotName() const { return n; }
  void Dispose() { r.clear(); }

  RECORD(r, s, c, n)

 private:
  // Named as in the file: the prize's save string, the jackpot flag, the weight and the sector's name.
  std::string r;
  int s = 0, c = 0;
  std::string n;
};

// The prizes of the wheel, in the order of its sectors.
class FortuneWheelContainer {
 public:
  using List = std::vector<FortuneWheelReward>;

  FortuneWheelContainer() = default;
  explicit FortuneWheelContainer(List rewards) : rewards(std::move(rewards)) {}

  int Count() const { return static_cast<int>(rewards.size()); }
  const FortuneWheelReward& operator[](int index) const { return rewards.at(index); }
  auto begin() const { return rewards.begin(); }
  auto end() const { return rewards.end(); }

  void Add(FortuneWheelReward reward) { rewards.push_back(std::move(reward)); }
  void Clear() { rewards.clear(); }
  void Dispose() { Clear(); }

 private:
  List rewards;
};
