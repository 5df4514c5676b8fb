#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// An arrow dipped in acid. It sticks in weapons too, and no shield throws it back once it does.
class StickmanProjectileArrowAcid : public BaseProjectile {
 public:
  Ref<Collider> triggerCollider;  // its tip
  FIELDS(StickmanProjectileArrowAcid, BaseProjectile, triggerCollider)

  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override { return IsStuck ? 0 : BaseProjectile::GetProjectileDefaultDamage() / 4; }
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void ArmorRicochet(bool fromSpoon) override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void StickInto(SceneObject& target);

  bool isStartStucking = false;
};

}  // namespace Logic::Projectile
