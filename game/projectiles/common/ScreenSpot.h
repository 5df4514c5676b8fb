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

// What bursts so near to the player's crew that some of it lands on his view.
struct SplashOnView {
  float distance;                                        // from the crew
  float strength;                                        // the nearer to the corner behind the tower, the less
  static std::optional<SplashOnView> Of(Vector2 burst);  // none when it is too far
};

}  // namespace Logic::Projectile
