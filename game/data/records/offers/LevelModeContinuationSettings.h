#pragma once
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/core/values/RangedFloat.h"
#include "game/data/records/CurrencyType.h"
#include "runtime/content/Asset.h"

// On what terms a lost day of the campaign may be continued.
class LevelModeContinuationSettings : public Asset {
 public:
  float levelCompletionPercentage = 0.7f;  // this share of the enemies must be dead
  int maxLevelForAdsContinuation = 9;      // up to this day an advert will do
  Model::CurrencyType currency = Model::CurrencyType::Jewel;
  int price = 20;
  BoosterId bonusBooster = BoosterId::SingleGodShield;  // acts when play goes on
  RangedFloat boosterDuration{2, 3};
  FIELDS(LevelModeContinuationSettings, Asset, levelCompletionPercentage, maxLevelForAdsContinuation, currency, price,
         bonusBooster, boosterDuration)
};
