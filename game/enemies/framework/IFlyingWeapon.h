#pragma once
#include "runtime/object/Type.h"

namespace Logic::Additional::Obstacle {
class ObstaclePart;
}
namespace Logic::Towers {
class TowerPart;
}

// Least form: what the parts of a flier tell it.
class IFlyingWeapon {
 public:
  virtual ~IFlyingWeapon() = default;
  virtual void WeaponHit(float hitForce) = 0;
  virtual void FrozenAllPart() = 0;
  virtual void CollisionWithGround() = 0;
  virtual void CollisionWithTower(Ref<Logic::Towers::TowerPart> part) = 0;
  virtual void CollisionWithObstacle(Ref<Logic::Additional::Obstacle::ObstaclePart> part) = 0;
};
INTERFACE(IFlyingWeapon)
