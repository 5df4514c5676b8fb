#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"

namespace Logic::Projectile {

// The bolt of a ballista.
// Least form: it flies point first, and sticks in nothing.
class BallistaHarpoonSimple : public BaseProjectile, public IStuckProjectile {
  FIELDS(BallistaHarpoonSimple, BaseProjectile)

 public:
  void ProjectileStuck(SceneObject& /*target*/) override {}
  void ProjectileUnstuck() override {}
  void OnPhysicsStep() override {
    BaseProjectile::OnPhysicsStep();
    if (isLaunched && !IsOnGround && body->Velocity().Length() > 5) transform.SetAngle(body->Velocity().Angle());
  }
};

}  // namespace Logic::Projectile
