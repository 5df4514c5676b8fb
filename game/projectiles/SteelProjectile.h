#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A solid ball of iron. It never breaks, and hits harder than its speed alone would.
class SteelProjectile : public BaseProjectile {
 public:
  float damageMultiplier = 1;
  FIELDS(SteelProjectile, BaseProjectile, damageMultiplier)

  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& other) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
};

}  // namespace Logic::Projectile
