/*
 * Prices a continue as a share of the coins counted in the current level.
 */
#include "game/data/records/offers/EndlessModeContinuerSettings.h"

#include "game/data/tuning/GameConsts.h"
#include "game/level/statistics/StatisticController.h"

int EndlessModeContinuerSettings::AdCoinsPrice() const {
  auto statistics = Logic::Global::StatisticController::instance;
  // With no statistics there are no coins to take a share of.
  if (!statistics) return 0;
  // The cast drops the fraction, so 12.9 becomes 12.
  return static_cast<int>(GameConsts::continuePercentCost * static_cast<float>(statistics->CoinsValueInLevel()));
}
