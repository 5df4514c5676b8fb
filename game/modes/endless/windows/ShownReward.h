#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/modes/endless/EndlessAccessModule.h"

namespace UI::SingleMode {
// A reward with its multiplier worked into the count.
inline GamePrizeRewardItem ShownReward(const EndlessWaveReward& reward) {
  GamePrizeRewardItem item = reward.RewardItem();
  item.itemCount = static_cast<int>(std::lround(item.itemCount * reward.Multiplier()));
  return item;
}

constexpr int wavesInBlock = 5;
}  // namespace UI::SingleMode
