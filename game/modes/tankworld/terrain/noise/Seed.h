#pragma once
#include "runtime/object/Fields.h"

namespace QuickTerrain2D {

// Where the chance of one part of the terrain comes from: the terrain's master seed, a value of its own, or a new one
// each time.
struct Seed {
  INNER_ENUM(Type, master = 0, constant = 1, random = 2)

  int value = 0;
  Type type = Type::master;
  RECORD(value, type)

  void initialize(int master);
  // A neighbouring seed, for a second draw at the same place. It wraps around at the end of the numbers.
  int operator+(int steps) const {
    return static_cast<int>(static_cast<uint32_t>(value) + static_cast<uint32_t>(steps));
  }
};

}  // namespace QuickTerrain2D
