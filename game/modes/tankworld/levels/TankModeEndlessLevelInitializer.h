#pragma once
#include "game/core/math/BoundingBox.h"

// Least form: only its record of a stretch of the road.
class TankModeEndlessLevelInitializer {
 public:
  struct Size {
    Vector3 From, To;
    float Length() const { return std::fabs(To.x - From.x); }
    bool Contains(Vector3 position) const { return From.x <= position.x && position.x <= To.x; }
  };
};
