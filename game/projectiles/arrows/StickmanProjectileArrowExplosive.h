#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// An arrow with a charge, which goes off at the first solid thing. Only the blast hurts.
class StickmanProjectileArrowExplosive : public BaseProjectile {
 public:
  Ref<Collider> triggerCollider;  // the reach of the blast's push
  float explosionMultiplier = 1;
  FIELDS(StickmanProjectileArrowExplosive, BaseProjectile, triggerCollider, explosionMultiplier)

  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void ArmorRicochet(bool /*fromSpoon*/) override {}
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void Detonate();
  void SetPushing(bool on);

  bool isDetonated = false;
};

}  // namespace Logic::Projectile
