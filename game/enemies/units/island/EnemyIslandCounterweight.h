#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A catapult whose long arm is swung by a weight.
class EnemyIslandCounterweight : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandCounterweight, SimpleWeaponGeneric)

 public:
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& weapon, Ref<Projectile::BaseProjectile>,
                                     ProjectileType) override;
};

}  // namespace Logic::Weapon
