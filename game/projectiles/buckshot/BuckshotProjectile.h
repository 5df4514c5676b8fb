#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

// One ball of a spread. It hits like a small iron core, and is gone at its first touch once it has left the others.
class BuckshotProjectile : public BaseProjectile {
 public:
  float damageMultiplier = 1;
  FIELDS(BuckshotProjectile, BaseProjectile, damageMultiplier)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<PointEffector> pointEffector;
  bool isCanReturnToPool = false;
};

}  // namespace Logic::Projectile
