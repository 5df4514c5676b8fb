#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class ParticleSystem;

namespace Logic::Projectile {

class ProjectileDebris;

// A plain stone. It breaks on what is harder, and pushes apart what it hits.
class StoneProjectile : public BaseProjectile {
 public:
  Ref<ProjectileDebris> debris;
  Ref<ParticleSystem> trail;  // begins with the shot
  FIELDS(StoneProjectile, BaseProjectile, debris, trail)

  void DestroyProjectile();

  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& other) override;
  void ProjectileProjectileReaction(SceneObject& other) override;
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> owner) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  bool isSplashPlayed = true;
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
