#pragma once
#include <optional>

#include "runtime/math/Vector.h"

namespace AutoPlay {

// The flight of a shot.
struct Arc {
  Vector2 start, velocity;
  float gravity = 0;  // downwards

  // What the aiming dots promise; nothing while fewer than three are shown.
  static std::optional<Arc> OfDots(float secondsBetweenDots);

  Vector2 At(float seconds) const { return start + velocity * seconds - Vector2{0, gravity * seconds * seconds / 2}; }
  float SecondsTo(float x) const { return (x - start.x) / std::max(velocity.x, 1.0f); }
  // The flight through a place that leaves at this angle, or, the flatter of two, at this speed; there may be none.
  std::optional<Arc> AtAngle(float degrees, Vector2 place) const;
  std::optional<Arc> AtSpeed(float speed, Vector2 place) const;
  // No hill and no island lies on its way there.
  bool IsClearTo(Vector2 place) const;
};

}  // namespace AutoPlay
