/*
 * Runs the shot of a special weapon that has to charge before it fires. The angle from the aimed
 * base class is held within this weapon's limits. One routine then waits, shows the charge, and
 * only afterwards makes and launches the bomb, so nothing flies if it is stopped during the
 * charge.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/player/tower/TowerEffects.h"
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"

namespace Logic::Towers {

// The special weapon that gathers light at its muzzle, and shoots it as a bomb.
class TowerSpecialLaserBombCannon : public TowerSpecialAimedWeapon {
 public:
  float minShootingAngle = -45, maxShootingAngle = 40;
  FIELDS(TowerSpecialLaserBombCannon, TowerSpecialAimedWeapon, minShootingAngle, maxShootingAngle)

 protected:
  void CalculateAttackAngle() override;
  Routine LoadAndLaunch() override;
  void SpawnProjectile() override;
  void OnGameEnded(bool) override { CloseSlot(); }
};

void TowerSpecialLaserBombCannon::CalculateAttackAngle() {
  TowerSpecialAimedWeapon::CalculateAttackAngle();
  // Must follow the base call, which works out shootAngle. With the default limits 60 becomes 40,
  // and -60 becomes -45.
  shootAngle = std::clamp(shootAngle, minShootingAngle, maxShootingAngle);
}

Routine TowerSpecialLaserBombCannon::LoadAndLaunch() {
  // The speed multiplier shortens only this first wait, not the charge. With a launch time of 2
  // and a multiplier of 0.5 it takes 1 real second, and the charge still takes 2.
  co_await RealSeconds(timeBeforeLaunch * shootSpeedMultiplier);
  co_await Ready();
  // Its return is set now, for the slot may close during the charge.
  ObjectPools::ReturnDelayed(AttachEffect(EffectManager::EffectsType::TowerLaserShot, *projectilePosition),
                             timeBeforeLaunch + 2);
  SoundsManager::PlaySound("SpecialLaserCannon_startShooting");
  co_await Seconds(timeBeforeLaunch);
  SoundsManager::PlaySound("SpecialLaserCannon_shoot");
  SpawnProjectile();
  LaunchProjectile();
  SoundsManager::PlaySound(shootSoundEffect);
}

void TowerSpecialLaserBombCannon::SpawnProjectile() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  // Has to come first, since the lines below read the bomb from spawnedProjectiles.
  MakeProjectile(level.levelLogic->projectileControl);
  level.playerProjectiles.push_back(spawnedProjectiles);
  mainWeapon->InitProjectile(*spawnedProjectiles);
}

}  // namespace Logic::Towers
