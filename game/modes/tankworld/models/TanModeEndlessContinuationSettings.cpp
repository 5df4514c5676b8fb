/*
 * Prices the continue of an endless run by its stage, capped before the cast so that the value
 * fits an int.
 */
#include "game/modes/tankworld/models/TanModeEndlessContinuationSettings.h"

#include <algorithm>
#include <cmath>

#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"

int TanModeEndlessContinuationSettings::Cost() const { return CostAtStage(TankModeEndlessLevelInitializer::Wave()); }

// A steep exponent outgrows a whole number within a few stages.
int TanModeEndlessContinuationSettings::CostAtStage(int stage) const {
  constexpr double highestPrice = 1e9;
  double price = std::clamp(base + std::pow(stage, coef) * cost, 0.0, highestPrice);
  return RoundByMultiset(static_cast<int>(std::nearbyint(price)), multiset);
}

int TanModeEndlessContinuationSettings::RoundByMultiset(int value, int multiset) {
  if (multiset == 0) return 0;
  // With a multiple of 5, 12 leaves 2, below half of 5, and gives 10; 13 leaves 3 and gives 15.
  return multiset * (value / multiset + (multiset * 0.5 < value % multiset ? 1 : 0));
}
