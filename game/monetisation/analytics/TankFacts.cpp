#include "game/monetisation/analytics/TankFacts.h"

#include <cmath>
#include <numeric>

#include "runtime/text/Format.h"

std::string TankFacts::Describe(const Piece& piece) {
  return piece.name.empty() ? "" : FormatFixed("{0} #{1}", piece.name, piece.upgrade + 1);
}

std::string TankFacts::DescribeTank() const {
  int sum = std::accumulate(moduleUpgrades.begin(), moduleUpgrades.end(), platform.upgrade);
  float mean = static_cast<float>(sum) / static_cast<float>(moduleUpgrades.size() + 1);
  return Describe({platform.name, static_cast<int>(std::nearbyint(mean))});
}
