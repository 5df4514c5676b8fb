#pragma once
#include <span>

#include "runtime/math/Vector.h"

// Of the straight lines from each point to the next.
inline float PolylineLength(std::span<const Vector3> points) {
  float length = 0;
  for (size_t i = 1; i < points.size(); i++) length += Distance(points[i - 1], points[i]);
  return length;
}
