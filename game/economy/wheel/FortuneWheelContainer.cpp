/*
 * Stores a sector's prize as a save string, so that the record can be written to a file, and
 * parses it again on each call of Reward.
 */
#include "game/economy/wheel/FortuneWheelContainer.h"

#include "game/economy/rewards/GamePrizeHelper.h"

FortuneWheelReward::FortuneWheelReward(bool isJackpot, const GamePrizeRewardItem& item, int rewardChance,
                                       std::string slotName)
    : r(GamePrizeHelper::ToSaveString(item)), s(isJackpot), c(rewardChance), n(std::move(slotName)) {}

GamePrizeRewardItem FortuneWheelReward::Reward() const {
  GamePrizeRewardItem nothing{.itemType = ShopPanelDataType::None};
  // An empty string and one that yields no item both give the kind None.
  return r.empty() ? nothing : GamePrizeHelper::FromSaveString(r).value_or(nothing);
}
