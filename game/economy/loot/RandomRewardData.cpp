/*
 * Draws a reward from the category asked for and scales its amount by the player's level, then, in
 * the second overload, by a factor of the caller. Each scaling ends on a multiple of the
 * category's rounding step.
 */
#include "game/economy/loot/RandomRewardData.h"

#include <cmath>
#include "game/data/progress/DataManager.h"

namespace {

// A half goes away from zero: 125 with step 50 is 2.5 steps, so 3, which gives 150. The step must
// not be 0; GetRoundValue sees to that.
int NearestMultiple(float amount, int step) {
  return step * static_cast<int>(std::lround(static_cast<double>(amount) / step));
}

}  // namespace

std::optional<GamePrizeRewardItem> RandomRewardData::GetReward(RandomRewardCategoryType category) const {
  std::optional<GamePrizeRewardItem> reward = Category(category).GetRandom();
  float growth = Category(category).categoryProgressCoefficient;
  if (!reward || reward->NeedsRecord() || growth == 0) return reward;
  int level = Logic::Global::DataManager::instance->CorrectLastOpenedLevel(), count = reward->itemCount;
  // With growth 0.5, level 3 and a drawn count of 50 this is 0.5 * 150 + 50 = 125 before rounding.
  reward->itemCount =
      NearestMultiple(growth * static_cast<float>(level * count) + static_cast<float>(count), GetRoundValue(category));
  return reward;
}

std::optional<GamePrizeRewardItem> RandomRewardData::GetReward(RandomRewardCategoryType category,
                                                               float additionalCoefficient) const {
  std::optional<GamePrizeRewardItem> reward = GetReward(category);
  int step = GetRoundValue(category);
  // At least one step is given, so a small factor can't round the reward away: 150 * 0.1 = 15
  // would round to 0 with step 50, and becomes 50.
  if (reward)
    reward->itemCount =
        std::max(step, NearestMultiple(static_cast<float>(reward->itemCount) * additionalCoefficient, step));
  return reward;
}

const ARandomRewardCategory& RandomRewardData::Category(RandomRewardCategoryType category) const {
  switch (category) {
    case RandomRewardCategoryType::Jewel: return jewelCategory;
    case RandomRewardCategoryType::Skill: return skillCategory;
    case RandomRewardCategoryType::Projectile: return projectileCategory;
    case RandomRewardCategoryType::TankAdditionalWeapon: return tankAdditionalWeaponCategory;
    default: return goldCategory;
  }
}
