#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// An archer's arrow: it flies nose first, sticks, and is gone five seconds later.
class StickmanProjectileArrow : public BaseProjectile {
 public:
  Ref<Collider> triggerCollider;  // its tip
  FIELDS(StickmanProjectileArrow, BaseProjectile, triggerCollider)

  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override { return IsStuck ? 0 : BaseProjectile::GetProjectileDefaultDamage() / 4; }
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  virtual void ProjectileBirdReaction(SceneObject& bird);
  void ArmorRicochet(bool fromSpoon) override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void StickInto(SceneObject& target);
};

}  // namespace Logic::Projectile
