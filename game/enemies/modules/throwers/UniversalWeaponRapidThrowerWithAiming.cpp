/*
 * Turns one aimed throw into a volley. CannonShootTime resets the volley's state and leaves the
 * first throw to the base class; the shot event of that throw starts a routine that makes the
 * rest. The count is lowered in the event handler and not in the routine, so it follows
 * projectiles that have really left. Both share the flags and the count, which must therefore be
 * set before the base class shoots.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/modules/throwers/UniversalWeaponThrowerWithAiming.h"

namespace Logic::Weapon::UniversalWeapon {

// A thrower who aims once and then throws a quick volley.
class UniversalWeaponRapidThrowerWithAiming : public UniversalWeaponThrowerWithAiming {
 public:
  int projectilesCount = 5;
  RangedFloat shootRate{0.08f, 0.12f};  // seconds between two throws
  std::string rapidFireEndTrigger = "rapid-end";
  FIELDS(UniversalWeaponRapidThrowerWithAiming, UniversalWeaponThrowerWithAiming, projectilesCount, shootRate,
         rapidFireEndTrigger)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void WeaponDestroyed() override;

 protected:
  void CannonShootTime() override;
  Tween RotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget) override;

 private:
  void OnShot(ProjectileRef);
  Routine RapidFireSequence();

  RoutineHandle rapidFire;
  bool isRapidFireShoting = false, isFirstShootInSequence = false;
  int currentProjectilesCount = 0;  // still to leave
};

void UniversalWeaponRapidThrowerWithAiming::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                             Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponThrowerWithAiming::InitiazileWeapon(controll, stageBase);
  // Removed before it is added, so that a repeated initialisation does not count each shot twice.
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
  // The flag is used up by the first throw. Later ones get an empty sequence, so the man does not
  // take aim again in mid-volley.
  if (!std::exchange(isFirstShootInSequence, false)) return Tween::Sequence();
  return UniversalWeaponThrowerWithAiming::RotateCannonToVelocityDirectionImpl(sequenceTarget);
}

// With 5 projectiles the first shot lowers the count to 4 and starts the routine; the fifth lowers
// it to 0 and fires the end trigger. With 1, the trigger comes at once and the routine has nothing
// to do.
void UniversalWeaponRapidThrowerWithAiming::OnShot(ProjectileRef) {
  if (--currentProjectilesCount == 0) TriggerOperator(rapidFireEndTrigger);
  if (std::exchange(isRapidFireShoting, true)) return;
  // A routine of the volley before may still be waiting for its operators; two at once would share
  // one count.
  rapidFire.Stop();
  rapidFire = StartRoutine(RapidFireSequence());
}

Routine UniversalWeaponRapidThrowerWithAiming::RapidFireSequence() {
  while (currentProjectilesCount > 0) {
    co_await Seconds(shootRate.Random());
    co_await While([this] { return IsStoppedByOperators(); });
    // Asked again because the count can change during the waits above. Four gaps of 0.08 to 0.12
    // seconds make a default volley last about 0.32 to 0.48, if nobody is stopped.
    if (currentProjectilesCount > 0) ShootDefaultOrToManualTarget();
  }
}

void UniversalWeaponRapidThrowerWithAiming::WeaponDestroyed() {
  UniversalWeaponThrowerWithAiming::WeaponDestroyed();
  // Otherwise the rest of the volley would still be thrown after the destruction.
  rapidFire.Stop();
}

}  // namespace Logic::Weapon::UniversalWeapon
