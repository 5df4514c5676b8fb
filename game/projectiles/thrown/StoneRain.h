#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

class ProjectileDebris;

// A stone that a skill drops from the sky. It hits twice as hard, and belongs to no pool.
class StoneRain : public BaseProjectile {
 public:
  Ref<ProjectileDebris> debris;
  FIELDS(StoneRain, BaseProjectile, debris)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override { Destroy(Ref<SceneObject>(object)); }
  float GetProjectileDefaultDamage() override { return 2 * BaseProjectile::GetProjectileDefaultDamage(); }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void DestroyProjectile();

  void OnTriggerEnter(Collider& other) override;

 private:
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
