#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class ParticleSystem;

namespace Logic::Projectile {

// A solid ball of iron. It never breaks, and hits harder than its speed alone would.
class SteelProjectile : public BaseProjectile {
 public:
  float damageMultiplier = 1;
  Ref<ParticleSystem> trail;  // begins with the shot
  FIELDS(SteelProjectile, BaseProjectile, damageMultiplier, trail)

  float GetProjectileDefaultDamage() override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& other) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
};

}  // namespace Logic::Projectile
