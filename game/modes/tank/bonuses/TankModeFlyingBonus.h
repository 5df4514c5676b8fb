#pragma once
#include "game/data/records/level/LevelBonuses.h"
#include "runtime/content/Asset.h"

struct TankModeBonusType {
  BonusType Type = BonusType::Eagle;
  int Probability = 0;       // a weight
  int MinLevelForSpawn = 0;  // levels count from 1
  RECORD(Type, Probability, MinLevelForSpawn)
};

// What crosses the sky over the tank's road, and how often.
class TankModeFlyingBonus : public Asset {
 public:
  std::vector<int> IntervalToSpawn;  // seconds: the least, and one more than the most
  std::vector<TankModeBonusType> Bonuses;
  int MaxAmountPerLevel = 6;
  float DisableBonusesSpawnAfterLevelProgress = 0.9f;
  FIELDS(TankModeFlyingBonus, Asset, IntervalToSpawn, Bonuses, MaxAmountPerLevel, DisableBonusesSpawnAfterLevelProgress)
};
