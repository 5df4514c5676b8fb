/*
 * Aims and fires a harpoon gun on top of IslandLauncher. OnFrame turns the launcher until the aim
 * is met, then starts one ShootDelay, which waits and calls Shoot; delayStarted keeps it from
 * starting another meanwhile.
 */
#include "game/enemies/units/ballistas/EnemyIslandHarpoon.h"

#include "game/combat/part/skin/Bowstring.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Weapon::Ballista {

void EnemyIslandHarpoon::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  bowString = projectilePosition->Get<Bowstring>();
  IslandLauncher::InitializeWeapon(projectileControl, controller);
}

void EnemyIslandHarpoon::SpawnWeapon() {
  IslandLauncher::SpawnWeapon();
  HoldLauncher(40000);
}

void EnemyIslandHarpoon::OnFrame() {
  if (MayWork() && PrepareShot(rotationDelta) && !delayStarted) StartRoutine(ShootDelay());
}

bool EnemyIslandHarpoon::CheckSpoonRotation() const {
  // DeltaAngle brings the local angle between -180 and 180 first: 359 counts as -1, so it meets an
  // AngleToRotate of 0.
  return std::fabs(DeltaAngle(0, ballistaLauncher->transform.LocalAngle()) - AngleToRotate) < 2;
}

Routine EnemyIslandHarpoon::ShootDelay() {
  delayStarted = true;
  co_await Seconds(0.5f);
  // The gun may have been wrecked during the wait.
  if (!isDestroyed) Shoot();
}

void EnemyIslandHarpoon::Shoot() {
  IslandLauncher::Shoot();
  SoundsManager::PlaySound("CatapultLaunch");
  // With the default shootOffset of 0.3 the factor is 0.9.
  Fire(shootOffset * 3);
}

void EnemyIslandHarpoon::FreeLoadedCatapult() {
  if (!TossHarpoon(forceHarpoonAfterDestroy, forceTorque)) Drop(projectile);
}

void EnemyIslandHarpoon::WeaponDestroyed() {
  IslandLauncher::WeaponDestroyed();
  LetLauncherFall();
}

}  // namespace Logic::Weapon::Ballista
