#pragma once
#include "game/modes/tank/subweapons/aiming/AngleRestrictor.h"
#include "runtime/math/Vector.h"

namespace AutomaticWeapons {

struct Calculations {
  float LauncherAngle = 0;  // in the world
  float ShootForce = 0;     // the speed at which the shot leaves
  Vector2 ShootDirection;
};

struct ProjectileOptions {
  float mass = 0, gravityScale = 0;
};

// Says how to shoot, to the states that aim and fire.
class IShootCalculator {
 public:
  virtual ~IShootCalculator() = default;
  virtual const Calculations& CachedResult() const = 0;
  virtual Calculations Calculate(Vector2 launchPosition, Vector2 targetPosition, ProjectileOptions projectileOptions,
                                 Vector2 acceleration, AngleRestrictor restrictor) = 0;
};

}  // namespace AutomaticWeapons
