#pragma once
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"

namespace Logic::Weapon {

// A helicopter whose pilot works the gun himself. It hangs still while he dances.
class EnemyFlyHelicopter2 : public FlyWeaponGeneric {
  FIELDS(EnemyFlyHelicopter2, FlyWeaponGeneric)

 public:
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;
};

}  // namespace Logic::Weapon
