/*
 * Fills in a seed's value by its type; a constant seed keeps its own.
 */
#include "game/modes/tankworld/terrain/noise/Seed.h"

#include <climits>

#include "runtime/math/Random.h"

namespace QuickTerrain2D {

void Seed::initialize(int master) {
  if (type == Type::master) value = master;
  if (type == Type::random) value = Random::Shared().Range(INT_MIN, INT_MAX);
}

}  // namespace QuickTerrain2D
