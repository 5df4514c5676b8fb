#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

class ProjectileDebris;

// A plain stone. It breaks on what is harder, and pushes apart what it hits.
class StoneProjectile : public BaseProjectile {
 public:
  Ref<ProjectileDebris> debris;
  float damageMultiplier = 1;  // unlike that of its damages, it counts for fliers, too
  FIELDS(StoneProjectile, BaseProjectile, debris, damageMultiplier)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  float GetProjectileDefaultDamage() override {
    return BaseProjectile::GetProjectileDefaultDamage() * damageMultiplier;
  }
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
