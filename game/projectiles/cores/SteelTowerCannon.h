#pragma once
#include "game/combat/projectile/BaseProjectile.h"

class PointEffector;

namespace Logic::Projectile {

// The ball of the tower's cannon. It has no pool: it is made for one shot.
class SteelTowerCannon : public BaseProjectile {
  FIELDS(SteelTowerCannon, BaseProjectile)

 public:
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;

 private:
  Routine HandleCollision();

  Ref<PointEffector> pointEffector;
};

}  // namespace Logic::Projectile
