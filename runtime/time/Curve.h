#pragma once
#include <limits>
#include <vector>

#include "runtime/object/Fields.h"

// A drawn curve, as a field of content: [[0, 0], [0.5, 2], [1, 1, 0, 0]]. Each key is its time and value, and the
// slopes with which the curve comes in and goes out. Where a slope is left out, the curve runs straight to the next
// key.
struct Curve {
  static constexpr float Straight = std::numeric_limits<float>::infinity();
  struct Key {
    float time = 0, value = 0, in = Straight, out = Straight;
    RECORD(time, value, in, out)
  };
  std::vector<Key> keys;
  RECORD(keys)

  static Curve Line(float from, float to, float length = 1) { return {{{0, from}, {length, to}}}; }
  // Before its first and after its last key it keeps their values.
  float At(float time) const;
  float Length() const { return keys.empty() ? 0 : keys.back().time; }
};
