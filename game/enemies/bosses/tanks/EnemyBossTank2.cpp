/*
 * Drives a boss from one random point to the next and lets the loss of its parts decide what
 * follows. The stage moves from Start to Finish when the watched part breaks, and to Ram when the
 * guns are gone but the tracks are whole. The boss dies once all its guns and at least one track
 * are lost, in whichever order. A broken exhaust pipe stops it and its guns until a timer ends.
 */
#include "game/enemies/bosses/tanks/EnemyBossTank2.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/bosses/tanks/BossDriving.h"
#include "game/enemies/modules/cannons/UniversalWeaponMachinegun.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/rockets/IHomingMissile.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

void EnemyBossTank2::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  destroyEffect.Initialize(this, weaponParts);
}

void EnemyBossTank2::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  CallAfter(BossDriving::startDelay, Clock::Real, this, [this] { StartWeaponMoving(0, 1); });
  // Before SetModulesEnabled, which reads the stage to keep the gatling off.
  stage = Stage::Start;
  SetModulesEnabled(true);  // its last life may have ended in a shut-down
  // Or the timer of the last life would fire in this one.
  StopAndNullify(shutDown);
  WatchParts();
  destroyEffect.Restore();
}

void EnemyBossTank2::WatchParts() {
  auto listenOnce = [this](auto& event, auto handler) {
    // Each spawn comes through here, and without the removal a handler would be called once for
    // every life so far.
    event.Remove(this, handler);
    event.Add(this, handler);
  };
  listenOnce(exhaustPipePart->BrokenBase, &Self::OnExhaustPipeDestroyed);
  listenOnce(partForChangeStage->BrokenBase, &Self::OnStagePartDestroyed);
  for (const Ref<WeaponPart>& track : trackParts) listenOnce(track->BrokenBase, &Self::OnTrackPartDestroyed);
  for (const auto& module : listOfWeapons) listenOnce(module->BaseDestroyed, &Self::OnWeaponDestroyed);
}

void EnemyBossTank2::StartMovingToRandomPoint() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), right = view.HorizontalExtendRight();
  // In a view from -20 to 40 the point lies between 10 and 25.
  BossDriving::DriveTo(*unitGroundMoving, Random::Shared().Range((left + right) / 2, right - 15));
}

void EnemyBossTank2::TryEnableGatling() {
  // A boss that already rams must not fall back to Finish.
  if (stage != Stage::Start) return;
  stage = Stage::Finish;
  gatling->SetEnabled(true);
}

void EnemyBossTank2::EnableRam() {
  stage = Stage::Ram;
  // Just past the left edge, so that the drive crosses the whole view.
  BossDriving::DriveTo(*unitGroundMoving, InfoGameplayController::instance->HorizontalExtendLeft() - 1);
}

void EnemyBossTank2::OnTrackPartDestroyed(Ref<WeaponPart>) {
  StopWeaponMoving();
  if (CheckAllWeaponsDestroyed()) WeaponDestroyed();
}

void EnemyBossTank2::OnWeaponDestroyed(UniversalWeaponBase&) {
  if (!CheckAllWeaponsDestroyed()) return;
  // With a broken track it could not ram, so it dies at once.
  if (std::ranges::any_of(trackParts, [](const auto& track) { return track->IsDestroyed(); }))
    WeaponDestroyed();
  else
    EnableRam();
}

void EnemyBossTank2::OnExhaustPipeDestroyed(Ref<WeaponPart>) {
  StopWeaponMoving();
  SetModulesEnabled(false);
  // A pipe that breaks again starts the wait anew.
  StopAndNullify(shutDown);
  shutDown = InvokeDelayed(this, timeToResetExhaustPipe, [this] { EndShutDown(); });
}

void EnemyBossTank2::EndShutDown() {
  SetModulesEnabled(true);
  // The last gun may have been lost during the shut-down, and then it rams instead of roaming.
  stage == Stage::Ram ? EnableRam() : StartMovingToRandomPoint();
}

void EnemyBossTank2::SetModulesEnabled(bool on) {
  for (const auto& module : listOfWeapons) module->SetEnabled(on);
  // Comes last, so the stage decides even if the gatling is in listOfWeapons too.
  gatling->SetEnabled(on && stage == Stage::Finish);
}

void EnemyBossTank2::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                         ProjectileType type) {
  GroundWeaponGeneric::OnProjectileShooted(module, projectile, type);
  auto* missile = dynamic_cast<Projectile::IHomingMissile*>(projectile.Get());
  // Other projectiles fly as they are; homing ones start at full speed and on a random path.
  if (!missile) return;
  Ref<Projectile::TrajectoryByPointsFly> flight = missile->FlyByPointsController();
  flight->CurrentMoveSpeed = flight->ActualMaxMoveSpeed();
  flight->IsRandomPathEnabled = true;
}

void EnemyBossTank2::WeaponDestroyed() {
  if (isDestroyed) return;
  BossDriving::CountKill(*this, AchievementType::TM_Tank2Kill);
  // Asked before the explosion, which bursts parts at random and could take the tower with them.
  if (tankTowerCheckPart && !tankTowerCheckPart->IsDestroyed())
    Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_Tank2WithoutTowerKill,
                                                               AchievementRegion::AllGame, 1);
  GroundWeaponGeneric::WeaponDestroyed();
  destroyEffect.DoEffect();
}

}  // namespace Logic::Weapon
