#pragma once
#include <vector>

#include "runtime/math/Color.h"
#include "runtime/object/Fields.h"

// Colours along a line from 0 to 1: [[0, "#ffffff"], [1, "#ff000080"]]
struct Gradient {
  struct Key {
    float place = 0;
    Color color;
    RECORD(place, color)
  };
  std::vector<Key> keys;
  RECORD(keys)

  Color At(float place) const;  // white when it has no keys
};
