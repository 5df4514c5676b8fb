#include "game/enemies/modules/mortars/UniversalWeaponDoubleMortar.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponDoubleMortar::LoadProjectileToWeapon() {
  UniversalWeaponMortar::LoadProjectileToWeapon();
  LoadSecondProjectileToCannon();
}

void UniversalWeaponDoubleMortar::LoadSecondProjectileToCannon() {
  const ProjectileSettings& settings = projectileSettings;
  secondProjectile = projectileControll->GetSpecialProjectileFromAiPool(weaponName, settings.type);
  if (secondProjectile) {
    secondProjectile->SpawnProjectileAtCatapult(GameSide::AI, secondProjectilePosition, settings.scaleFactor);
    secondProjectile->object.SetActive(settings.isPreload);
    if (settings.isPreload) secondProjectile->transform.SetLocalAngles({0, 0, settings.preloadRotationOffset});
  }
  baseController->OnProjectileSpawnedAtLauncher(*this, secondProjectile, settings.type);
}

void UniversalWeaponDoubleMortar::CannonShootTime() {
  if (secondLauncher->IsFrozen()) return;
  UniversalWeaponMortar::WeaponShoot();
  weaponisRecharged = false;
  if (!secondLauncher->IsDestroyed()) StartRoutine(DelaySecondShoot());
}

Routine UniversalWeaponDoubleMortar::DelaySecondShoot() {
  co_await Seconds(delayForSecondShoot);
  co_await While([this] { return secondLauncher->IsFrozen(); });
  if (!secondLauncher->IsDestroyed() && !isDestroyed) SecondCannonShoot();
}

void UniversalWeaponDoubleMortar::SecondCannonShoot() {
  if (isDestroyed || !baseController) return;
  FireShell(secondProjectile, *secondProjectilePosition, secondLauncher->object);
  if (secondProjectile) baseController->OnProjectileShooted(*this, secondProjectile, secondProjectile->projectileType);
  secondProjectile = nullptr;
  weaponAimingStarted = false;
  StartWeaponRecharge(false);
}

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
  ProjectileRef dropped = std::exchange(secondProjectile, nullptr);
  if (!dropped) return;
  dropped->object.SetActive(true);
  dropped->Shoot({}, true);
  dropped->ChangeLaunchedSide(GameSide::None);
}

}  // namespace Logic::Weapon::UniversalWeapon
