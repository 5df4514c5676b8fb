/*
 * Runs one endless routine that waits until the weapon may fire, finds a target, computes the
 * shot, turns the launcher and calls LoadAndLaunch. It begins again once the loaded projectile is
 * gone. A target lost on the way sends it back to choosing.
 */
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

namespace Logic::Towers {

void TowerSpecialAimedWeapon::StartWeaponShooting() {
  TowerSpecialControlBase::StartWeaponShooting();
  // Two routines at once would share one target and one loaded projectile.
  if (!aiming.IsRunning()) aiming = StartRoutine(BallistaAimingAndLaunch());
}

void TowerSpecialAimedWeapon::StopWeaponShooting() {
  TowerSpecialControlBase::StopWeaponShooting();
  aiming.Stop();
}

bool TowerSpecialAimedWeapon::WeaponCanShoot() const {
  return Gunnery::IsInputActive() && !mainWeapon->IsKilled() && mainWeapon->IsActive && !weaponLauncher->IsFrozen() &&
         isRecharged && Time::scale != 0;
}

Routine TowerSpecialAimedWeapon::Ready() {
  co_await Until([this] { return WeaponCanShoot(); });
}

// Drops one that has died or left the view.
bool TowerSpecialAimedWeapon::KeepsTarget() {
  // The alive test comes first because it also rejects a null target, which the bounds test would
  // dereference.
  if (!CheckTargetIsAlive() || (targetIsMoving && !CheckTargetInBounds())) targetTransform = nullptr;
  return static_cast<bool>(targetTransform);
}

Routine TowerSpecialAimedWeapon::BallistaAimingAndLaunch() {
  while (true) {
    co_await Ready();
    while (!targetTransform) {
      SelectTargetEnemy();
      co_await NextFrame();
    }
    co_await RealSeconds(0.01f);
    // One pass is enough here, as CalculateAttackAngle either sets shootingPrepared or drops the
    // target.
    while (!shootingPrepared && KeepsTarget()) {
      CalculateAttackAngle();
      co_await NextFrame();
    }
    while (targetTransform && !CheckWeaponRotation()) {
      co_await Ready();
      if (!KeepsTarget()) break;
      Transform& launcher = weaponLauncher->transform;
      // At 1.75 degrees a frame, a turn of 35 degrees takes 20 frames.
      launcher.SetLocalAngle(MoveTowardsAngle(launcher.LocalAngle(), shootAngle, rotationSpeed));
      co_await NextFrame();
    }
    if (!targetTransform) continue;
    co_await LoadAndLaunch();
    // A launch may come from a timer after LoadAndLaunch has returned, so the next cycle waits
    // until nothing is loaded.
    co_await Until([this] { return !spawnedProjectiles; });
  }
}

}  // namespace Logic::Towers
