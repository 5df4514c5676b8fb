#pragma once
#include "game/modes/tank/obstacles/ObstaclePartCollisionReaction.h"
#include "game/modes/tank/traps/TankModeTrapDestroyedPart.h"

namespace View {
class ObjectDisabler;
}

// A piece of a broken block. It waits below its block until that breaks.
class TankModeObstacleDestroyedPart : public TankModeTrapDestroyedPart {
  FIELDS(TankModeObstacleDestroyedPart, TankModeTrapDestroyedPart)

 public:
  void Init(WeaponPartMaterial ofBlock);
  void Activate(Vector2 force, float torque);

  void OnContactEnter(const Contact& contact) override { collisionReaction.OnCollision(contact); }

 private:
  Ref<Body> rigidbody;
  Ref<View::ObjectDisabler> objectDisabler;
  ObstaclePartCollisionReaction collisionReaction;
};
