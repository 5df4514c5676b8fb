#include "game/enemies/modules/bows/UniversalWeaponBowMachineGun.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBowMachineGun::CannonShootTime() {
  UniversalWeaponBow::CannonShootTime();
  rapidFire.Stop();
  rapidFire = StartRoutine(RapidFireSequence());
}

Routine UniversalWeaponBowMachineGun::RapidFireSequence() {
  for (int shot = 0; shot < projectilesCount; shot++) {
    ShootDefaultOrToManualTarget();
    co_await Seconds(shootRate.Random());
  }
}

void UniversalWeaponBowMachineGun::WeaponDestroyed() {
  UniversalWeaponBow::WeaponDestroyed();
  rapidFire.Stop();
}

}  // namespace Logic::Weapon::UniversalWeapon
