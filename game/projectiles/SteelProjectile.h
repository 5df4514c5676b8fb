#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

// A solid ball of iron. It never breaks, and hits harder than its speed alone would.
class SteelProjectile : public BaseProjectile {
 public:
  float damageMultiplier = 1;
  FIELDS(SteelProjectile, BaseProjectile, damageMultiplier)

  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void ProjectileProjectileReaction(SceneObject& other) override;
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> owner) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<PointEffector> pointEffector;
};

}  // namespace Logic::Projectile
