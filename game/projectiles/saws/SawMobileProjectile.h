#pragma once
#include "game/projectiles/saws/SawSimpleProjectile.h"

namespace Logic::Projectile {

// A saw that never sticks: it rolls on through the enemy's machines until its spin is used up.
class SawMobileProjectile : public SawSimpleProjectile {
  FIELDS(SawMobileProjectile, SawSimpleProjectile)

 public:
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void ChangeLaunchedSide(GameSide side) override;

 protected:
  void StopProjectile() override;
  void ProjectileStuck(Ref<SceneObject>) override {}
};

}  // namespace Logic::Projectile
