/*
 * Times the cruiser's weapons and alters what they fire. ChargeMainGun sets the rhythm: it waits
 * out the charge, has FireMainGun shoot, and then either charges again in stage 3 or sends the
 * ship off through FlyIntoSpace, whose cycle leads back to a new charge. Meanwhile OnFrame starts
 * the automatic spawners and CheckSpawnUnit rests weapons by state and position, with isSpawnUnit
 * as the latch between them. Modules are picked out of listOfWeapons by name, and in stage 3 the
 * projectile callbacks rework shells and fireballs.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/special/BigSteelProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/bosses/air/EnemyBossLightCruiser.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/LevelView.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/bombs/MagicBallProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

std::vector<Ref<UniversalWeaponBase>> EnemyBossLightCruiser::Modules(const std::string& name) const {
  // The filter works on a copy, so listOfWeapons stays whole and the order is kept. An unknown
  // name gives an empty list.
  std::vector<Ref<UniversalWeaponBase>> named = listOfWeapons;
  std::erase_if(named, [&](const auto& module) { return module->universalWeaponName != name; });
  return named;
}

void EnemyBossLightCruiser::StartModules(const std::string& name) {
  for (const Ref<UniversalWeaponBase>& module : Modules(name)) module->StartWeaponShooting(module->isFastShoot);
}

void EnemyBossLightCruiser::StartSpawners(bool isAuto) {
  for (const Ref<UniversalWeaponBase>& module : Modules("SpawnUnit")) {
    // The cast is to a reference, so a module named SpawnUnit of another class would throw
    // std::bad_cast. The mode is set before the module starts.
    dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit&>(*module).isAutoSpawn = isAuto;
    module->StartWeaponShooting(!isAuto);
  }
}

void EnemyBossLightCruiser::OnFrame() {
  FlyWeaponGeneric::OnFrame();
  if (isDestroyed) return;
  // This must come first, as it may clear the latch that the next line reads.
  CheckSpawnUnit();
  // The exchange is reached only in stage 3, so the earlier stages leave the latch untouched.
  if (stage != Stages::Stage3 || std::exchange(isSpawnUnit, true)) return;
  if (transform.Position().x <= LevelView::ToWorld({0.3f, 0.7f}).x) return;
  StartSpawners(true);
  if (isCanShootFireball) StartModules("Fireball");
}

// Its heavy weapons rest as it comes in, and as it passes over the player.
void EnemyBossLightCruiser::CheckSpawnUnit() {
  if (isShowed && state == State::FLY_INSIDE_SCREEN && stage != Stages::Stage3) {
    // Leaving FLY_INSIDE_SCREEN makes this block run once per entry instead of on each frame;
    // State::NONE does the same for the pass below.
    state = State::SHOOTING;
    for (const char* name : {"SpawnUnit", "MainGun", "HideCannon", "Fireball"}) StopShooting(name);
    isSpawnUnit = false;
  }
  if (state == State::FLY_ON_TOP_SCREEN && transform.Position().x < LevelView::ToWorld({0.3f, 0.7f}).x) {
    for (const char* name : {"SpawnUnit", "HideCannon", "Fireball", "Slider"}) StopShooting(name);
    isSpawnUnit = false;
    state = State::NONE;
  }
}

void EnemyBossLightCruiser::StartChargeMainGun() {
  if (!object.IsActive()) return;
  // The previous charge is stopped first, so two never run side by side and fire twice.
  charging.Stop();
  charging = StartRoutine(ChargeMainGun());
}

Routine EnemyBossLightCruiser::ChargeMainGun() {
  // This choice is fixed when the charge begins, while the later tests of stage also see a change
  // that came during the waits.
  bool isStage2 = stage == Stages::Stage2;
  SetLightGunColor(stage == Stages::Stage3 ? reinforcedLightColor : defaultLightColor);
  // The glow runs as a routine of its own and is not awaited, so its short pauses do not lengthen
  // the charge.
  StartRoutine(ResetMainGunLight(isStage2 ? chargeParticleSimulationSpeedStage2 : chargeParticleSimulationSpeed));
  FlySettings();
  // The charge is split in two so that the fireballs fall silent shortly before the shot. With a
  // charge of 6 seconds and a border of 1, it waits 5, stops them, then waits 1 more.
  co_await Seconds((isStage2 ? chargeDurationStage2 : chargeDuration) - bordersMainGunShootForFireball);

  StopShooting("Fireball");
  SetEngineRotation(false, maxAngleEnginePart);
  // The nose dips for the first reinforced shot only, and FireMainGun levels it again. FlySettings
  // has already read the flag for this charge.
  if (stage == Stages::Stage3 && !std::exchange(isFirstForceShoot, true)) TiltTo(-10, 1);
  co_await Seconds(bordersMainGunShootForFireball);
  co_await FireMainGun();

  if (stage == Stages::Stage3) {
    StopShooting("MainGun");
    // This replaces the very routine that is running, so it has to return at once and not go on to
    // the departure.
    StartChargeMainGun();
    co_return;
  }
  StopShooting();
  co_await Seconds(0.3f);
  FlyIntoSpace();
}

Routine EnemyBossLightCruiser::FireMainGun() {
  std::vector<Ref<UniversalWeaponBase>> guns = Modules("MainGun");
  // Only the first main gun fires, though all of them are stopped afterwards.
  if (!guns.empty()) guns.front()->StartWeaponShooting(guns.front()->isFastShoot);
  co_await Seconds(0.2f);

  for (const Ref<UniversalWeaponBase>& gun : guns) gun->StopWeaponShooting();
  Ref<Animator> recoil = Get<Animator>();
  // A lost gun skips the recoil and the pause in flight, but the waits still run: 0.2 + 2.2 + 0.4
  // makes 2.8 seconds either way.
  if (mainWeaponPart && !mainWeaponPart->IsDestroyed()) {
    flyOnGridController->PauseFlying();
    recoil->Set("IsShoot", true);
    StateEngineParticle(true);
  }
  co_await Seconds(2.2f);

  TiltTo(0, 2);
  // The fireballs silenced before the shot take up again here.
  StartModules("Fireball");
  recoil->Set("IsShoot", false);
  SetEngineRotation(true, minAngleEnginePart);
  StateEngineParticle(false);
  co_await Seconds(0.4f);
}

void EnemyBossLightCruiser::SetLightGunColor(Color color) {
  for (const Ref<ParticleSystem>& glow : chargeMainWeaponParticle) glow->color = color;
}

Routine EnemyBossLightCruiser::ResetMainGunLight(float pace) {
  // The reference is held by value because the loop waits in its body. Each glow adds 0.01
  // seconds, so five of them take 0.05 before the pause below.
  for (Ref<ParticleSystem> glow : chargeMainWeaponParticle) {
    glow->object.SetActive(false);
    co_await Seconds(0.01f);
    glow->object.SetActive(true);
  }
  co_await Seconds(0.1f);
  for (const Ref<ParticleSystem>& glow : chargeMainWeaponParticle) glow->pace = pace;
  if (!chargeMainWeaponParticle.empty()) chargeMainWeaponParticle.front()->Play();
}

void EnemyBossLightCruiser::OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module,
                                                          Ref<Projectile::BaseProjectile> projectile, ProjectileType) {
  // In the earlier stages projectiles keep the settings they came with.
  if (!projectile || stage != Stages::Stage3) return;
  if (module.universalWeaponName == "MainGun") OverrideProjectileData(*projectile);
  if (module.universalWeaponName == "Fireball") AimFireball(*projectile);
}

// Nothing stops a reinforced shell: it bursts only inside something of the player's.
void EnemyBossLightCruiser::OverrideProjectileData(Projectile::BaseProjectile& projectile) const {
  auto& damages = *projectile.ContactsDetector->damagesData;
  for (const auto& change : overrideProjectileData) damages.OverrideData(change);
  damages.SetTempHasShieldPenetrating(true);
  damages.SetTempFrozenIgnore(true);
  damages.SetTempTeslaIgnore(true);
  if (auto shell = projectile.Get<BigSteelProjectile>()) shell->SetStateOverlayPoint(true);
  projectile.rotationAllowed = projectile.followTrajectory = false;
}

void EnemyBossLightCruiser::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                                ProjectileType) {
  if (!projectile || stage != Stages::Stage3 || module.universalWeaponName != "MainGun") return;
  // With its colliders off, the shell is not stopped or deflected by bodies in its way.
  for (const Ref<Collider>& collider : projectile->GetAll<Collider>()) collider->SetEnabled(false);
}

void EnemyBossLightCruiser::AimFireball(Projectile::BaseProjectile& projectile) const {
  Ref<Projectile::MagicBallProjectile> ball = projectile.Get<Projectile::MagicBallProjectile>();
  const std::vector<Ref<SceneObject>>& blocks = InfoGameplayController::instance->towerParts;
  // An empty list has to leave here, since there would be no index to draw below.
  if (!ball || blocks.empty()) return;
  // The upper bound is left out of the draw: four blocks give an index from 0 to 3.
  ball->TargetProvider = blocks[Random::Shared().Range(0, static_cast<int>(blocks.size()))]->transform;
  ball->ChangeLaunchedSide(::GameSide::AI);
  ball->FlyingSettings = fireballFlyinfSettings;
  // The dummy token keeps this ball from being counted as one of the player's own shots.
  ball->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
}

}  // namespace Logic::Weapon
