/*
 * Describes the weighted list from which a reward category is drawn, and the interface that reads
 * such a list by index.
 */
#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Fields.h"

ENUM(RandomRewardCategoryType, None = 0, Gold = 1, Jewel = 2, Skill = 3, Projectile = 4, TankAdditionalWeapon = 5)

// How likely a category of rewards is drawn, against the others of its list.
struct RandomRewardCategoryChance {
  std::string name;
  RandomRewardCategoryType rewardCategory = RandomRewardCategoryType::None;
  // A weight, not a percentage: beside one other entry of 10, a chance of 30 covers 30 of the 40
  // numbers.
  int dropChance = 0;
  RECORD(name, rewardCategory, dropChance)
};

class IRewardCategoryChanceHolder {
 public:
  virtual ~IRewardCategoryChanceHolder() = default;
  virtual int Count() const = 0;
  virtual const RandomRewardCategoryChance& operator[](int index) const = 0;
};

struct RandomReward {
  ShopPanelDataType rewardCategory = ShopPanelDataType::None;
  RECORD(rewardCategory)
};
