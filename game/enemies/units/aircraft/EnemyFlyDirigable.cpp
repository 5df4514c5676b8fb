/*
 * Drives an airship that flies on a grid, carries an optional shield and squeezes its launcher
 * sprite whenever its spawn module fires. A shot starts a chain of tweens, each begun in the end
 * callback of the one before and kept in capsuleDropTween, so killing that one handle stops the
 * chain. Frost and dancing stop the grid flight, and both callbacks that resume it go through
 * UnpauseMoving, which holds the conditions. InitializeWeapon has to run first, since it finds the
 * spawn module and the shield that the other methods use.
 */
#include "game/enemies/units/aircraft/EnemyFlyDirigable.h"

#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

namespace {
// End points handed to Compress: the first tween runs from 0 to -10, the second from -10 to -1.
constexpr float squeezedShut = -10, nearlyOpen = -1;
Ref<Material> CompressionMaterial() { return Content::Load<Material>("Materials/EdgeCompression"); }
}  // namespace

void EnemyFlyDirigable::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // With several spawn modules the last one wins. LauncherLook dereferences the result unchecked,
  // so the ship needs at least one.
  for (const auto& module : listOfWeapons)
    if (auto* spawner = dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(module.Get()))
      spawnUnitWeapon = spawner;
  // Inactive objects are searched too, so a shield that starts switched off is still found.
  enemyShield = GetBelow<Shield::EnemyUniversalShield>(Inactive::Include);
  if (!enemyShield) return;
  enemyShield->InitShield(controller);
  // Removing before adding keeps a single subscription if InitializeWeapon runs again; otherwise
  // one deactivation would play its sound twice.
  enemyShield->Deactivating.Remove(this, &EnemyFlyDirigable::OnShieldDeactivating);
  enemyShield->Deactivating.Add(this, &EnemyFlyDirigable::OnShieldDeactivating);
}

// The shield's event must not keep a callback into a destroyed ship.
void EnemyFlyDirigable::OnDestroyed() {
  if (enemyShield) enemyShield->Deactivating.Remove(this, &EnemyFlyDirigable::OnShieldDeactivating);
}

void EnemyFlyDirigable::SpawnWeapon() {
  isFrozen = false;
  FlyWeaponGeneric::SpawnWeapon();
  LauncherLook().material = nullptr;
  wingsAnimator->SetEnabled(true);
  capsuleDropTween.Kill();
}

void EnemyFlyDirigable::OnEnemyFirstShow() {
  FlyWeaponGeneric::OnEnemyFirstShow();
  if (!enemyShield) return;
  enemyShield->EnableShield();
  SoundsManager::PlaySound("RechargeShieldActivation");
}

// Clamped at zero: 3 allowed hits and 5 taken give 0, not -2. The shield is dereferenced
// unchecked, so there must be one.
int EnemyFlyDirigable::ChargesLeft() const {
  return std::max(0, enemyShield->maxHitCount - enemyShield->CurrentHitCount());
}

void EnemyFlyDirigable::ShieldDefenceHitted(bool maxHit) {
  // The loop condition includes maxHit, so an ordinary hit does nothing here, while a maximal one
  // with a maxHitCount of 3 calls ShieldReact three times.
  for (int hit = 0; maxHit && hit < enemyShield->maxHitCount; hit++) enemyShield->ShieldReact();
}

void EnemyFlyDirigable::OnShieldDeactivating(Ref<Shield::CircleShield>) {
  SoundsManager::PlaySound(SOUND_NAME_SHIELD_DEACTIVATING);
}

void EnemyFlyDirigable::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                            ProjectileType) {
  // Shots from the ship's other modules leave the launcher alone.
  if (!dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(&module)) return;
  // The material has to be on before the tween starts, because Compress writes its value only
  // while it finds this material.
  LauncherLook().material = CompressionMaterial();
  // A shot during a running squeeze drops it and starts again from 0.
  capsuleDropTween.Kill();
  capsuleDropTween = Compress(0, squeezedShut, spawnCapsuleEffectStretchingDuration).OnEnd([this] { Eject(); });
}

void EnemyFlyDirigable::Eject() {
  if (isDestroyed) return;
  capsuleDropTween = Compress(squeezedShut, nearlyOpen, spawnCapsuleEffectEjectionDuration).OnEnd([this] { Relax(); });
}

void EnemyFlyDirigable::Relax() {
  if (isDestroyed || WeaponController()->isImprisonedInBubble) return;
  if (LauncherLook().material == CompressionMaterial()) LauncherLook().material = nullptr;
  capsuleDropTween = Compress(nearlyOpen, 0, spawnCapsuleEffectResetDuration);
}

// Frost may have given the launcher another look meanwhile.
Tween EnemyFlyDirigable::Compress(float from, float to, float seconds) {
  auto show = [this](float value) {
    // The launcher is looked up and checked on each step, not just when the tween starts, so a
    // change of material halfway stops the writes.
    SpriteRenderer& look = LauncherLook();
    if (look.material == CompressionMaterial()) look.OwnMaterial().SetNumber("_EdgeCompressionValue", value);
  };
  return TweenValue(from, to, seconds, show).Owner(this);
}

// Uses the first launcher only. It is valid once InitializeWeapon has found a spawn module that
// has a launcher with a sprite.
SpriteRenderer& EnemyFlyDirigable::LauncherLook() const {
  return *spawnUnitWeapon->Launchers.front()->GetSpriteRenderer();
}

void EnemyFlyDirigable::OnPartFrozen(WeaponPart& part) {
  FlyWeaponGeneric::OnPartFrozen(part);
  // This asks for the engine's state, not which part was passed, so frost on another part repeats
  // the steps below if the engine is already frozen.
  if (!enginePart->IsFrozen()) return;
  isFrozen = true;
  if (enemyShield) enemyShield->ForceDeactivate();
  // The flight stops before the bodies turn dynamic, so that the grid does not steer a hull that
  // physics is pulling down.
  StopFlyOnFrid();
  ChangeAllPartsBodyType(BodyKind::Dynamic);
  StopEngineSound();
}

void EnemyFlyDirigable::PartDestroyed(bool isCritical) {
  FlyWeaponGeneric::PartDestroyed(isCritical);
  if (enginePart->IsDestroyed()) StopEngineSound();
}

void EnemyFlyDirigable::OnCharacterFrozen() {
  FlyWeaponGeneric::OnCharacterFrozen();
  flyOnGridController->StopFly();
}

void EnemyFlyDirigable::OnCharacterUnFrozen() {
  FlyWeaponGeneric::OnCharacterUnFrozen();
  // A flight already under way is not restarted from another cell.
  if (!flyOnGridController->IsMoving()) UnpauseMoving();
}

void EnemyFlyDirigable::OnCharacterBeganDansing(Character::CharacterBase& character) {
  FlyWeaponGeneric::OnCharacterBeganDansing(character);
  flyOnGridController->StopFly();
}

void EnemyFlyDirigable::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  // Unlike the other character callbacks this returns before the base class is told, so the end of
  // a dance changes nothing on a destroyed ship.
  if (isDestroyed) return;
  FlyWeaponGeneric::OnCharacterFinishedDansing(character);
  if (!flyOnGridController->IsMoving()) UnpauseMoving();
}

void EnemyFlyDirigable::UnpauseMoving() {
  using Grid = Pathfind::PathFindFlyGrid;
  const Character::CharacterBase& pilot = *weaponCharacters.front();
  // Thawing and the end of a dance both lead here. If the pilot thaws while still in a forced
  // animation, the ship keeps waiting, and the later callback gets it moving.
  if (pilot.IsFrozen() || pilot.IsPlayingForcedAnim() || WeaponController()->isImprisonedInBubble) return;
  if (isDestroyed || enginePart->IsFrozen() || !Grid::instance) return;
  flyOnGridController->EnableFly();
  // The ship may have stopped between cells, so it rejoins the grid at the cell nearest to where
  // it is now. If none is found, the controller is enabled but no flight starts.
  if (auto cell = Grid::instance->FindNearestCellPoint(Grid::GridType::Enemy, transform.Position()))
    flyOnGridController->StartFlying(cell->x, cell->y);
}

void EnemyFlyDirigable::WeaponDestroyed() {
  FlyWeaponGeneric::WeaponDestroyed();
  StopEngineSound();
  // Otherwise the end callbacks would go on working on the launcher of a destroyed ship.
  capsuleDropTween.Kill();
}

void EnemyFlyDirigable::StopEngineSound() { SoundsManager::StopSound("EnemyPlaneKamikaze_Fly", object.Id()); }

}  // namespace Logic::Weapon
