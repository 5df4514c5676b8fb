#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// The arrow of machines and crossbows. It sticks in almost anything, and is cleared a fixed time after its first
// touch. Its drawing points to the left.
class ArrowProjectile : public BaseProjectile {
 public:
  Ref<SceneObject> trail;
  float delayReturnToPool = 10;
  Ref<Collider> triggerCollider;  // its tip
  FIELDS(ArrowProjectile, BaseProjectile, trail, delayReturnToPool, triggerCollider, DamageMultiplierSpecial)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void DisablePhysics();     // for half a second, while it leaves the wreck of its launcher
  void DestroyProjectile();  // begins the clearing

  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  virtual void ProjectileBirdReaction(SceneObject& bird);
  void ProjectilePlatformReaction(SceneObject& platform);
  void ProjectileUnstuck() override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void ReactByTag(Collider& other);
  void StickInto(SceneObject& target);

  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
