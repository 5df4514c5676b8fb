#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class TrailRenderer;

namespace Logic::Projectile {

// A bullet with a tracer. It hurts the same at any speed, and ends in the first thing it meets.
class BulletProjectile : public BaseProjectile {
 public:
  float damage = 6;
  FIELDS(BulletProjectile, BaseProjectile, damage)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override { return damage; }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<TrailRenderer> trail;
  bool initialFollowTrajectory = false;
};

}  // namespace Logic::Projectile
