/*
 * Marks piercing arrows fired from a cannon module as able to ignore shield parts.
 */
#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/projectiles/harpoons/ArrowPierceProjectile.h"

namespace Logic::Weapon {

// A marksman's gun, whose shots pass through carried shields.
class EnemyIslandSniper : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandSniper, SimpleWeaponGeneric)

 public:
  void OnProjectileShooted(UniversalWeaponBase& weapon, Ref<Projectile::BaseProjectile> shot, ProjectileType) override {
    // Both casts must succeed: a null shot, another projectile type or another module leaves the
    // flag as it was.
    if (dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(&weapon) &&
        dynamic_cast<Projectile::ArrowPierceProjectile*>(shot.Get()))
      shot->isCanIgnoreShieldPart = true;
  }
};

}  // namespace Logic::Weapon
