/*
 * Extends the single mortar with a second tube that fires after a delay. Loading fills both tubes,
 * CannonShootTime fires the first and starts a routine for the second, and only the second shot
 * starts the recharge. Losing either tube destroys the whole weapon.
 */
#include "game/enemies/modules/mortars/UniversalWeaponDoubleMortar.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponDoubleMortar::LoadProjectileToWeapon() {
  UniversalWeaponMortar::LoadProjectileToWeapon();
  LoadSecondProjectileToCannon();
}

void UniversalWeaponDoubleMortar::LoadSecondProjectileToCannon() {
  secondProjectile = ParkOwnProjectile(secondProjectilePosition);
  baseController->OnProjectileSpawnedAtLauncher(*this, secondProjectile, projectileSettings.type);
}

// A shell counts as taken once its parent is no longer the second loading position; with no shell
// the answer is false.
bool UniversalWeaponDoubleMortar::IsSecondTakenAway() const {
  return secondProjectile && secondProjectile->transform.Parent() != secondProjectilePosition;
}

// A frozen second tube holds back the first shot as well, so the pair is not split.
void UniversalWeaponDoubleMortar::CannonShootTime() {
  if (secondLauncher->IsFrozen()) return;
  UniversalWeaponMortar::WeaponShoot();
  weaponisRecharged = false;
  if (!secondLauncher->IsDestroyed()) StartRoutine(DelaySecondShoot());
}

// The tube may be destroyed during either wait, so its state is tested again before firing.
Routine UniversalWeaponDoubleMortar::DelaySecondShoot() {
  co_await Seconds(delayForSecondShoot);
  co_await While([this] { return secondLauncher->IsFrozen(); });
  if (!secondLauncher->IsDestroyed() && !isDestroyed) SecondCannonShoot();
}

void UniversalWeaponDoubleMortar::SecondCannonShoot() {
  if (isDestroyed || !baseController) return;
  // Replaces a shell that was taken from the tube, but only when shells are not preloaded.
  if (!projectileSettings.isPreload && IsSecondTakenAway()) LoadSecondProjectileToCannon();
  FireShell(secondProjectile, *secondProjectilePosition, secondLauncher->object);
  if (secondProjectile) baseController->OnProjectileShooted(*this, secondProjectile, secondProjectile->projectileType);
  secondProjectile = nullptr;
  weaponAimingStarted = false;
  // Recharging begins here and not after the first shot, so a new cycle cannot overtake the
  // delayed one.
  StartWeaponRecharge(false);
}

// Destroys whichever tube still stands, so the weapon does not go on with one.
bool UniversalWeaponDoubleMortar::CheckLauncherDestroyed() {
  if (!launcherPart->IsDestroyed() && !secondLauncher->IsDestroyed()) return false;
  for (const Ref<WeaponPart>& tube : {launcher->Get<WeaponPart>(), secondLauncher})
    if (!tube->IsDestroyed()) tube->PartDestroyed(false);
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) EscapeCharacter();
  return true;
}

void UniversalWeaponDoubleMortar::FreeLoadedWeapon() {
  UniversalWeaponMortar::FreeLoadedWeapon();
  // Must be read before the exchange: once secondProjectile is null, IsSecondTakenAway returns
  // false.
  bool isTakenAway = IsSecondTakenAway();
  ProjectileRef dropped = std::exchange(secondProjectile, nullptr);
  if (!dropped || isTakenAway) return;
  dropped->object.SetActive(true);
  dropped->Shoot({}, true);
  // The dropped shell is given no side, so it no longer counts as launched by this weapon's side.
  dropped->ChangeLaunchedSide(GameSide::None);
}

}  // namespace Logic::Weapon::UniversalWeapon
