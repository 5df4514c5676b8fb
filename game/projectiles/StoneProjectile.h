#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

class ProjectileDebris;

// A plain stone. It breaks on what is harder, and pushes apart what it hits.
class StoneProjectile : public BaseProjectile {
 public:
  Ref<ProjectileDebris> debris;
  FIELDS(StoneProjectile, BaseProjectile, debris, DamageMultiplierSpecial)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void DestroyProjectile();

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  Routine HandleCollision();

  Ref<PointEffector> pointEffector;
  bool isSingleSoundPlay = true;  // its landing has been heard
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
