#include "game/enemies/modules/throwers/UniversalWeaponRapidThrowerWithAiming.h"

#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponRapidThrowerWithAiming::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                             Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponThrowerWithAiming::InitiazileWeapon(controll, stageBase);
  ManualShot.Remove(this, &UniversalWeaponRapidThrowerWithAiming::OnShot);
  ManualShot.Add(this, &UniversalWeaponRapidThrowerWithAiming::OnShot);
}

void UniversalWeaponRapidThrowerWithAiming::CannonShootTime() {
  isRapidFireShoting = false;
  isFirstShootInSequence = true;
  currentProjectilesCount = projectilesCount;
  UniversalWeaponThrowerWithAiming::CannonShootTime();
}

Tween UniversalWeaponRapidThrowerWithAiming::RotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget) {
  if (!std::exchange(isFirstShootInSequence, false)) return Tween::Sequence();
  return UniversalWeaponThrowerWithAiming::RotateCannonToVelocityDirectionImpl(sequenceTarget);
}

void UniversalWeaponRapidThrowerWithAiming::OnShot(ProjectileRef) {
  if (--currentProjectilesCount == 0) TriggerOperator(rapidFireEndTrigger);
  if (std::exchange(isRapidFireShoting, true)) return;
  rapidFire.Stop();
  rapidFire = StartRoutine(RapidFireSequence());
}

Routine UniversalWeaponRapidThrowerWithAiming::RapidFireSequence() {
  while (currentProjectilesCount > 0) {
    co_await Seconds(shootRate.Random());
    if (currentProjectilesCount > 0) ShootDefaultOrToManualTarget();
  }
}

void UniversalWeaponRapidThrowerWithAiming::WeaponDestroyed() {
  UniversalWeaponThrowerWithAiming::WeaponDestroyed();
  rapidFire.Stop();
}

}  // namespace Logic::Weapon::UniversalWeapon
