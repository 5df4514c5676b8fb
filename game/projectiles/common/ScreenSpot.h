#pragma once
#include <optional>

#include "runtime/math/Vector.h"

namespace Logic::Projectile {

// The place on the screen that a projectile has splattered, and keeps from others until it is back in its pool.
class ScreenSpot {
 public:
  std::optional<Vector2> TakeNearest(Vector2 wish);  // none when all are taken
  void Free();

 private:
  std::optional<Vector2> taken;
};

}  // namespace Logic::Projectile
