/*
 * Runs a transport that flies on a grid, brakes whenever its spawn module fires and limps after
 * losses. Its pace has two layers: flyspeedMuiltiplier is the lasting one, 1 or the limp, while
 * paceTween dips the leg pace for a drop and then climbs back to the lasting value. Events that
 * may free the ship to move ask IsCanMoving before they call RestoreMoving. SpawnWeapon resets
 * both layers, the portals and the propellers before the base class spawns.
 */
#include "game/enemies/units/aircraft/EnemyLandingHelicopter.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/ICanJumpCharacter.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/projectiles/frost/IceProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

void EnemyLandingHelicopter::SpawnWeapon() {
  transform.SetLocalPosition({});
  transform.SetLocalAngles({});
  for (const Ref<WeaponPart>& propeller : proppelersPart) SetSpinning(*propeller, true);
  Ref<ParticleSystem> flash = effectPortalSpawnKamikaze->Get<ParticleSystem>();
  for (const auto& spawner : Spawners()) {
    // A flash of 2 seconds gives a delay of 0.5; without a particle system it is 0.1.
    spawner->delayBeforeSpawnUnit = flash ? flash->duration * 0.25f : 0.1f;
    // After the loop this is the last spawner, the one OnFrame watches.
    spawnUnitWeapon = spawner;
  }
  ClosePortals();
  // A tween left from an earlier drop would keep writing its own pace over the reset one.
  paceTween.Kill();
  flyspeedMuiltiplier = flyOnGridController->flySpeedMultiplier = 1;
  FlyByGridWeaponGeneric::SpawnWeapon();
}

// Collected anew from listOfWeapons on each call, in list order; empty if the ship has no spawn
// module.
std::vector<Ref<UniversalWeapon::UniversalWeaponSpawnUnit>> EnemyLandingHelicopter::Spawners() const {
  std::vector<Ref<UniversalWeapon::UniversalWeaponSpawnUnit>> spawners;
  for (const auto& module : listOfWeapons)
    if (auto* spawner = dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(module.Get()))
      spawners.push_back(spawner);
  return spawners;
}

void EnemyLandingHelicopter::OnEnemyFirstShow() {
  FlyByGridWeaponGeneric::OnEnemyFirstShow();
  effectPortalIdle->SetActive(true);
}

void EnemyLandingHelicopter::OnFrame() {
  FlyByGridWeaponGeneric::OnFrame();
  // The test for an active idle effect makes this close the portals once, not in each frame after
  // the spawner is gone.
  if (spawnUnitWeapon && spawnUnitWeapon->IsDestroyed() && effectPortalIdle->IsActive()) ClosePortals();
}

void EnemyLandingHelicopter::ClosePortals() {
  effectPortalIdle->SetActive(false);
  effectPortalSpawnKamikaze->SetActive(false);
}

void EnemyLandingHelicopter::OnProjectileShooted(UniversalWeaponBase& module,
                                                 Ref<Projectile::BaseProjectile> projectile, ProjectileType type) {
  if (dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(&module)) {
    BrakeForDrop();
    SoundsManager::PlaySound("PortalBoss");
    effectPortalSpawnKamikaze->SetActive(false);  // so that it plays anew
    effectPortalSpawnKamikaze->SetActive(true);
  } else if (auto* ice = dynamic_cast<Projectile::IceProjectile*>(projectile.Get());
             ice && type == ProjectileType::Ice) {
    ice->damageMultiplier = iceProjectileDamageMultiplier;
  }
}

void EnemyLandingHelicopter::BrakeForDrop() {
  paceTween.Kill();
  paceTween = ChangePace(slowdownBeforeKamikazeJump, slowdownBeforeKamikazeJumpTime).Ease(Ease::Linear).OnEnd([this] {
    // The lasting pace is read when braking ends, not when it begins: if the ship starts to limp
    // in that second, it climbs back to 0.3 and not to 1.
    paceTween = ChangePace(flyspeedMuiltiplier, accelerationBeforeKamikazeJumpTime).Ease(Ease::InQuart);
  });
}

Tween EnemyLandingHelicopter::ChangePace(float to, float seconds) {
  auto setPace = [this](float pace) { flyOnGridController->SetLegPace(pace); };
  // Starting from the current leg pace avoids a jump when one tween replaces another.
  return TweenValue(flyOnGridController->LegPace(), to, seconds, setPace).Owner(this);
}

// Changes the lasting pace that later drops return to, and also the current leg, so that the limp
// shows at once.
void EnemyLandingHelicopter::Limp() {
  flyspeedMuiltiplier = flyOnGridController->flySpeedMultiplier = slowdownFlyMultiplier;
  flyOnGridController->SetLegPace(flyspeedMuiltiplier);
}

void EnemyLandingHelicopter::CharacterKilled(Character::CharacterBase& character) {
  FlyByGridWeaponGeneric::CharacterKilled(character);
  Limp();
  // A killed pilot no longer holds the ship back in IsCanMoving, even in the middle of a forced
  // animation, so a flight paused for his dance can go on.
  if (IsCanMoving()) flyOnGridController->RestoreMoving();
}

void EnemyLandingHelicopter::PartDestroyed(bool isCritical) {
  // Checks the rotor's state, not which part broke, so a later break of another part sets the same
  // pace again.
  if (movingPart->IsDestroyed() && flyOnGridController->IsEnabled()) Limp();
  if (isCritical) {
    DestroyAllWeaponPart();
    DestroyPassengers();
    FlyByGridWeaponGeneric::WeaponDestroyed();
  }
  if (IsCanMoving()) flyOnGridController->RestoreMoving();
}

void EnemyLandingHelicopter::DestroyPassengers() {
  for (const auto& spawner : Spawners()) {
    // The pool is looked up by the spawner's first enemy name, so units of that prefab alone are
    // considered.
    for (const Ref<WeaponGeneric>& passenger : spawner->GetUnitsPool(spawner->enemyName.front()->GetPrefabPath())) {
      auto* jumper = dynamic_cast<ICanJumpCharacter*>(passenger.Get());
      // Spares pooled units that are inactive, and those back under their default parent, which no
      // longer hang on this ship.
      if (jumper && passenger->object.IsActive() && !jumper->IsDefaultParent()) passenger->WeaponDestroyed();
    }
  }
}

bool EnemyLandingHelicopter::IsCanMoving() const {
  const Character::CharacterBase& pilot = *weaponCharacters.front();
  // The death test comes first, so a forced animation blocks a living pilot's ship only.
  return (pilot.IsKilled() || !pilot.IsPlayingForcedAnim()) && FlyByGridWeaponGeneric::IsCanMoving();
}

void EnemyLandingHelicopter::OnPartFrozen(WeaponPart& part) {
  FlyByGridWeaponGeneric::OnPartFrozen(part);
  SetSpinning(part, false);
}

void EnemyLandingHelicopter::OnPartUnFrozen(WeaponPart& part) {
  FlyByGridWeaponGeneric::OnPartUnFrozen(part);
  SetSpinning(part, true);
}

void EnemyLandingHelicopter::SetSpinning(WeaponPart& part, bool isSpinning) const {
  Ref<Animator> spin = part.Get<Animator>();
  // Parts without an animator or outside proppelersPart are ignored, so the frost callbacks can
  // pass whatever part they get.
  if (spin && std::ranges::count(proppelersPart, Ref<WeaponPart>(part)) > 0) spin->SetEnabled(isSpinning);
}

void EnemyLandingHelicopter::OnCharacterBeganDansing(Character::CharacterBase& character) {
  FlyByGridWeaponGeneric::OnCharacterBeganDansing(character);
  flyOnGridController->PauseMoving();
}

void EnemyLandingHelicopter::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  FlyByGridWeaponGeneric::OnCharacterFinishedDansing(character);
  // Resumes only a ship that is whole, free to move and not already moving.
  if (!isDestroyed && IsCanMoving() && !flyOnGridController->IsMoving()) flyOnGridController->RestoreMoving();
}

}  // namespace Logic::Weapon
