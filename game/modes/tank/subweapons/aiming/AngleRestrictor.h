#pragma once
#include <algorithm>
#include <limits>

namespace AutomaticWeapons {

// The angles, in degrees, at which a launcher can shoot.
struct AngleRestrictor {
  AngleRestrictor(float min, float max) : Min(std::min(min, max)), Max(std::max(min, max)) {}
  static AngleRestrictor Dummy() {
    return {-std::numeric_limits<float>::infinity(), std::numeric_limits<float>::infinity()};
  }

  float Min, Max;
};

}  // namespace AutomaticWeapons
