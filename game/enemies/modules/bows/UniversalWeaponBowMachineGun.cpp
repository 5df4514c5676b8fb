/*
 * Starts a coroutine after the bow's own shooting step that shoots projectilesCount more times at
 * short random intervals, and stops it when the weapon is destroyed.
 */
#include "game/enemies/modules/bows/UniversalWeaponBow.h"

namespace Logic::Weapon::UniversalWeapon {

// A bow that follows each shot with a rapid series.
class UniversalWeaponBowMachineGun : public UniversalWeaponBow {
 public:
  int projectilesCount = 5;
  RangedFloat shootRate{0.08f, 0.12f};  // seconds between two of them
  FIELDS(UniversalWeaponBowMachineGun, UniversalWeaponBow, projectilesCount, shootRate)

  void WeaponDestroyed() override;

 protected:
  void CannonShootTime() override;

 private:
  Routine RapidFireSequence();

  RoutineHandle rapidFire;
};

void UniversalWeaponBowMachineGun::CannonShootTime() {
  UniversalWeaponBow::CannonShootTime();
  // A series that still runs is stopped first, so two never overlap.
  rapidFire.Stop();
  rapidFire = StartRoutine(RapidFireSequence());
}

Routine UniversalWeaponBowMachineGun::RapidFireSequence() {
  for (int shot = 0; shot < projectilesCount; shot++) {
    ShootDefaultOrToManualTarget();
    // With the defaults, five waits of 0.08 to 0.12 seconds make a series of 0.4 to 0.6 seconds.
    co_await Seconds(shootRate.Random());
  }
}

void UniversalWeaponBowMachineGun::WeaponDestroyed() {
  UniversalWeaponBow::WeaponDestroyed();
  rapidFire.Stop();
}

}  // namespace Logic::Weapon::UniversalWeapon
