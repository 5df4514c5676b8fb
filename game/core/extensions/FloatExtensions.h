#pragma once
#include "runtime/math/Random.h"

// Succeeds with this probability. What is certain either way draws no number.
inline bool DoExperiment(float probability) {
  return probability >= 1 || (probability > 0 && Random::Shared().Chance(probability));
}
