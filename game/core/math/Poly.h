#pragma once
#include <span>

#include "runtime/math/Vector.h"

namespace Poly {
// By the edges that a ray to the right crosses. Left edges count as inside, right ones as outside.
inline bool ContainsPoint(std::span<const Vector2> points, Vector2 p) {
  bool inside = false;
  for (size_t i = 0, j = points.size() - 1; i < points.size(); j = i++) {
    Vector2 a = points[i], b = points[j];
    if ((p.y >= a.y) != (p.y >= b.y) && p.x < a.x + (p.y - a.y) * (b.x - a.x) / (b.y - a.y)) inside = !inside;
  }
  return inside;
}
}  // namespace Poly
