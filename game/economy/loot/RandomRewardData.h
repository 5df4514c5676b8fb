/*
 * Gathers the reward categories in one asset and answers by category type for a drawn reward, a
 * rounding step or an icon. Each of these lookups goes through Category, so they agree on which
 * category a type stands for.
 */
#pragma once
#include "game/economy/loot/RandomRewardCategories.h"
#include "runtime/content/Asset.h"

// All that chests and the wheel can give. A category that there is not counts as gold.
class RandomRewardData : public Asset {
 public:
  RandomGoldCategory goldCategory;
  RandomJewelCategory jewelCategory;
  RandomProjectileCategory projectileCategory;
  RandomSkillCategory skillCategory;
  RandomTankAdditionalWeaponCategory tankAdditionalWeaponCategory;
  FIELDS(RandomRewardData, Asset, goldCategory, jewelCategory, projectileCategory, skillCategory,
         tankAdditionalWeaponCategory)

  std::optional<GamePrizeRewardItem> GetReward(RandomRewardCategoryType category) const;
  std::optional<GamePrizeRewardItem> GetReward(RandomRewardCategoryType category, float additionalCoefficient) const;
  // Amounts are divided by this step, so a configured 0 or a negative number counts as 1.
  int GetRoundValue(RandomRewardCategoryType category) const { return std::max(1, Category(category).roundToNumber); }
  Ref<Sprite> GetIcon(RandomRewardCategoryType category) const { return Category(category).categoryIcon; }

 private:
  const ARandomRewardCategory& Category(RandomRewardCategoryType category) const;
};
