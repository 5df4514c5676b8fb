#pragma once
#include <climits>

#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/core/values/RangedFloat.h"
#include "game/data/records/CurrencyType.h"
#include "runtime/content/Asset.h"

// On what terms a lost run of the endless mode may be continued.
class EndlessModeContinuerSettings : public Asset {
 public:
  // For testers: always, and as often as they like.
  static inline bool AllowEndlessContinuationsCount = false;

  int price = 2;
  Model::CurrencyType currency = Model::CurrencyType::Jewel;
  BoosterId bonusBooster = BoosterId::SingleGodShield;  // acts when play goes on
  RangedFloat boosterDuration{2, 3};
  FIELDS(EndlessModeContinuerSettings, Asset, maxContinuationCount, minKilledEnemiesCount, price, currency,
         bonusBooster, boosterDuration)

  int MaxContinuationCount() const { return AllowEndlessContinuationsCount ? INT_MAX : maxContinuationCount; }
  int MinKilledEnemiesCount() const { return AllowEndlessContinuationsCount ? 0 : minKilledEnemiesCount; }
  // The gold that a continue costs besides its advert.
  int AdCoinsPrice() const;

 private:
  int maxContinuationCount = 1;
  int minKilledEnemiesCount = 30;
};
