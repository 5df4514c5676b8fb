#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A spearman's spear. It belongs to no pool: each throw makes one, and its end destroys it.
class StickmanProjectileSpear : public BaseProjectile {
 public:
  float upAngleAdjustment = 0;  // degrees from its heading to its up axis
  FIELDS(StickmanProjectileSpear, BaseProjectile, upAngleAdjustment)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override { return IsStuck ? 0 : BaseProjectile::GetProjectileDefaultDamage(); }
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ArmorRicochet(bool fromSpoon) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void StickInto(SceneObject& target);
  void LeaveEnemyProjectiles();
};

}  // namespace Logic::Projectile
