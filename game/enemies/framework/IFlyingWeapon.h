#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

namespace Logic::Additional::Obstacle {
class ObstaclePart;
}
namespace Logic::Towers {
class TowerPart;
}

// A unit that flies. Its level starts it after the spawn; its parts tell it what hits them and what they bump into.
class IFlyingWeapon {
 public:
  virtual ~IFlyingWeapon() = default;
  virtual void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) = 0;
  virtual void DestinationAchieved() = 0;  // after each leg
  virtual void CollisionWithGround() = 0;
  virtual void CollisionWithObstacle(Ref<Logic::Additional::Obstacle::ObstaclePart> part) = 0;
  virtual void CollisionWithTower(Ref<Logic::Towers::TowerPart> part) = 0;
  virtual void FrozenAllPart() = 0;
  virtual void WeaponHit(float hitForce) = 0;
};
INTERFACE(IFlyingWeapon)
