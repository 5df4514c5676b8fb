#pragma once
#include "runtime/math/Vector.h"

namespace Logic::Global {

// A part of the view in which islands appear, in shares of the view with the player on the left.
struct SpawnRegion {
  SpawnRegion() = default;
  SpawnRegion(float minX, float minY, float maxX, float maxY) : minY(minY), maxY(maxY), minX(minX), maxX(maxX) {}

  bool IsPointInside(Vector2 point) const {
    return point.x >= minX && point.x <= maxX && point.y >= minY && point.y <= maxY;
  }

  float minY = 0, maxY = 0, minX = 0, maxX = 0;
};

}  // namespace Logic::Global
