/*
 * Aims a row of guns once and then fires them in turn as a timed queue. OnFrame drives it: it
 * passes the gates, loads, starts the aim, turns the guns and calls CannonShootTime, while
 * WeaponShoot starts QueueShooting as a coroutine. FireGun uses the current index for the muzzle,
 * so NextGun may move on only after the shot. The first shot sets isShooting, and WeaponShoot then
 * ignores calls until it is cleared.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/modules/ShotEffect.h"
#include "game/enemies/modules/salvos/GunRow.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

// A row of guns that aims once and then fires a queue of several rounds.
class UniversalWeaponMultipleGun : public GunRow {
 public:
  bool isLauncherParentRotation = false;     // the launcher turns, and not each gun
  int gunValue = 2;                          // so many guns turn
  bool isNeedAnimGun = false;                // each kicks as it fires
  int queueValueMin = 2, queueValueMax = 6;  // rounds; the most is never reached
  FIELDS(UniversalWeaponMultipleGun, GunRow, isLauncherParentRotation, gunValue, isNeedAnimGun, queueValueMin,
         queueValueMax)

  bool isShooting = false;

  void WeaponDestroyed() override;
  void Reset() override;
  void WeaponShoot() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  bool MayWork();
  void TurnGuns();
  Routine QueueShooting();
  void FireGun();

  Tween gunMoveTween;
};

void UniversalWeaponMultipleGun::Reset() {
  GunRow::Reset();
  isShooting = false;
}

void UniversalWeaponMultipleGun::WeaponDestroyed() {
  GunRow::WeaponDestroyed();
  AbandonQueue();
}

// A kick ends where it began, so the gun is in its place for the next life.
void UniversalWeaponMultipleGun::OnDisabled() {
  gunMoveTween.Complete();
  GunRow::OnDisabled();
}

void UniversalWeaponMultipleGun::OnFrame() {
  if (!MayWork()) return;
  if (isRecalculateAngleAlweys) RecalculateAngles();
  // Out of this region the aim is forgotten, so a gun that comes back starts aiming anew.
  if (!IsBelowTopAndLeftOfEdge(Gun().transform)) {
    weaponAimingStarted = false;
    return;
  }
  if (!weaponisRecharged) return PreloadProjectileLogic();
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (!std::exchange(weaponAimingStarted, true)) {
    RecalculateAnglesIf(isRecalculateAnglesBeforeShoot);
    return DrawAim();
  }
  if (!CheckCannonRotation() && !shootWithoutRotation) return TurnGuns();
  // Has to be cleared first: WeaponShoot does nothing while it is set.
  isShooting = false;
  CannonShootTime();
}

bool UniversalWeaponMultipleGun::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return false;
  if (IsWeaponOverSideScreen(*launcher) || !weaponIsActive) return false;
  if (IsAllCharacterDeath() && !shootAfterCharactersDeath) return false;
  return isShootingWhenCharacterFrozen || (!IsFirstOperatorFrozen() && !IsAnyOperatorDancing());
}

void UniversalWeaponMultipleGun::TurnGuns() {
  if (isLauncherParentRotation) return RotateLauncher();
  // Both limits hold: with gunValue 2 and three guns the third doesn't turn, and with one gun the
  // loop ends after it.
  for (int gun = 0; gun < gunValue && gun < std::ssize(gunsParts); gun++) TurnGun(*gunsParts[gun], rotationSpeed);
}

void UniversalWeaponMultipleGun::WeaponShoot() {
  if (!isShooting) StartQueue(QueueShooting());
}

Routine UniversalWeaponMultipleGun::QueueShooting() {
  int rounds = Random::Shared().Range(queueValueMin, queueValueMax);
  // Counts shots, not rounds: two guns and the default limits give 2 to 5 rounds, so 4 to 10
  // shots. A gun that is out still uses up its shot and its delay, which keeps the rhythm even.
  for (auto shots = rounds * std::ssize(gunsParts); shots > 0; shots--) {
    if (!IsGunOut()) {
      if (IsLauncherFrozen()) {
        StartWeaponRecharge(false);
        co_return;
      }
      if (!loadedProjectile) LoadProjectileToWeapon();
      FireGun();
    }
    NextGun();
    co_await Seconds(delayBetweenShots);
  }
  isShooting = false;
  EndQueue();
}

void UniversalWeaponMultipleGun::FireGun() {
  constexpr float kickedX = -3.86f;
  // Named with its class, since a plain call would come back to the override here, which only
  // starts a queue.
  UniversalWeaponCannon::WeaponShoot();
  float angle = launcher->transform.Angle();
  if (isShootEffectEnabled)
    PlayShotEffect(effectShootType, *porjectilesPos[index], launcher->transform, isShootEffectAsChild,
                   isInvertAngleEffect ? -angle : angle);
  // Out and back take one delay each, so the gun is home two delays after its shot.
  if (isNeedAnimGun)
    gunMoveTween = MoveLocalXTo(Gun().transform, kickedX, delayBetweenShots).Loops(2, Tween::BackAndForth);
  shootWithoutRotation = isShooting = true;
  PlayShotSound();
}

}  // namespace Logic::Weapon::UniversalWeapon
