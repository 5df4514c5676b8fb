/*
 * Turns one shot of a cannon into a salvo: WeaponShoot starts a routine that fires the rounds one
 * by one, with the launcher's hinge motor kicking on each, and then begins the recharge.
 */
#include "game/enemies/modules/cannons/UniversalWeaponMachinegun.h"

#include "game/core/extensions/Joint2DExtensions.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponMachinegun::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                 Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  recoilMotor = {motorRecoilSpeed, maxMotorRecoilTorque};
  fixedMotor = {0, maxMotorRecoilTorque};
  weaponJoint = launcher->Get<HingeJoint>();
}

void UniversalWeaponMachinegun::Reset() {
  UniversalWeaponCannon::Reset();
  AbandonSalvo();
}

void UniversalWeaponMachinegun::StopWeaponRoutines() {
  UniversalWeaponCannon::StopWeaponRoutines();
  AbandonSalvo();
}

void UniversalWeaponMachinegun::AbandonSalvo() {
  // Only a salvo that has fired needs the hinge stopped.
  if (std::exchange(isShooting, false)) Kick(fixedMotor);
}

void UniversalWeaponMachinegun::WeaponShoot() {
  salvo.Stop();
  salvo = StartRoutine(QueueShooting());
}

void UniversalWeaponMachinegun::StopQueueShooting() {
  // With no salvo running, the recharge isn't started anew.
  if (!salvo) return;
  salvo.Stop();
  AbandonSalvo();
  StartWeaponRecharge(false);
}

Routine UniversalWeaponMachinegun::QueueShooting() {
  // Three rounds 0.2 seconds apart leave at 0, 0.2 and 0.4, and the recharge starts at 0.6.
  for (int round = 0; round < countShots; round++) {
    co_await While([this] { return WaitsForDancer(); });
    co_await While([this] { return IsLauncherFrozen(); });
    if (isDestroyed) break;
    if (!loadedProjectile) LoadProjectileToWeapon();
    // The base version, as this class's own would restart the salvo.
    UniversalWeaponCannon::WeaponShoot();
    isShooting = true;
    PlayShotSound();
    Kick(recoilMotor);
    co_await Seconds(delayBetweenShots);
    Kick(fixedMotor);
  }
  isShooting = false;
  StartWeaponRecharge(false);
  salvo = {};
  EndQueueShooting();
}

void UniversalWeaponMachinegun::Kick(JointMotor motor) {
  // A speed of 0 means no recoil, and the hinge is left alone.
  if (motorRecoilSpeed > 0) MotorWith(*weaponJoint, motor);
}

}  // namespace Logic::Weapon::UniversalWeapon
