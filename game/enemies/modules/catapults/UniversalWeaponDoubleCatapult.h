#pragma once
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"

namespace Logic::Weapon::UniversalWeapon {

// A catapult with two seats. The second projectile leaves with the first, at an aim of its own.
class UniversalWeaponDoubleCatapult : public UniversalWeaponCatapult {
 public:
  Ref<Transform> secondProjectilePosition;
  FIELDS(UniversalWeaponDoubleCatapult, UniversalWeaponCatapult, secondProjectilePosition)

  void LoadProjectileToWeapon() override;

 protected:
  void SpoonShoot(Vector2 force) override;

 private:
  ProjectileRef TakeSecond();  // none when it has left its seat

  ProjectileRef secondProjectile;
};

}  // namespace Logic::Weapon::UniversalWeapon
