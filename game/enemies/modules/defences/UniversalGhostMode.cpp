/*
 * Switches a whole enemy unit between its normal state and an untouchable hologram. A recharge
 * sets weaponisRecharged, and OnFrame then enables the mode once the unit has come into view, or
 * the unit calls EnableGhostMode itself. Enabling shakes off what clings to the unit and then
 * flips its switches through SetGhostly. The mode has no duration: it lasts until DisableGhostMode
 * flips them back.
 */
#include "game/enemies/modules/defences/UniversalGhostMode.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/markers/IgnoreGhostMaterial.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalGhostMode::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                          Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponBase::InitiazileWeapon(controll, stageBase);
  ghostMaterial = Content::Load<Material>("Materials/Hologram");
  const auto& parts = baseController->GetWeaponGeneric()->weaponParts;
  // One material stands for the whole unit: SetGhostly(false) gives it to each gathered sprite, so
  // a sprite that must keep its own needs IgnoreGhostMaterial.
  if (!parts.empty()) initialMaterial = parts.front()->GetSpriteRenderer()->material;
}

void UniversalGhostMode::Reset() {
  UniversalWeaponBase::Reset();
  weaponisRecharged = false;
}

void UniversalGhostMode::StartWeaponShooting(bool isFast) {
  if (Enabled()) UniversalWeaponBase::StartWeaponShooting(isFast);
}

void UniversalGhostMode::StartWeaponRecharge(bool) {
  if (isAutoActivateGhostMode) return;
  // A new order restarts the wait, so an earlier timer can't make the module ready too soon.
  weaponRechargeRoutine.Stop();
  weaponRechargeRoutine = StartRoutine(Recharge(FastOrStandardRechargeTime()));
}

Routine UniversalGhostMode::Recharge(float seconds) {
  co_await Seconds(seconds);
  // Asked again because the flag is public and may have changed during the wait.
  if (!isAutoActivateGhostMode) weaponisRecharged = true;
}

void UniversalGhostMode::OnFrame() {
  if (!baseController || isDestroyed || baseController->IsGameEnded()) return;
  if (!isShootingWhenCharacterFrozen && IsFirstOperatorFrozen()) return;
  // isAutoActivate is a different switch from isAutoActivateGhostMode, which is the one that
  // suppresses the recharge.
  if (!weaponIsActive || IsStoppedByCrewDeath() || !isAutoActivate || !weaponisRecharged || isActivated) return;
  // Beyond the right edge of the view the charge is kept, since it is spent only after the mode
  // has been enabled.
  if (transform.Position().x >= InfoGameplayController::instance->HorizontalExtendRight()) return;
  EnableGhostMode();
  weaponisRecharged = false;
}

void UniversalGhostMode::EnableGhostMode() {
  if (isDestroyed) return;
  // This has to come first: stuck projectiles are children of the unit until they are detached
  // here, and their bodies and sprites would otherwise be gathered into the lists below.
  ShakeOffEffects();
  SoundsManager::PlaySound(invisibilityActivatedSound);
  WeaponController& whole = *baseController->GetWeaponGeneric()->WeaponController();
  // Both lists are gathered at the first activation and then reused, so a body or sprite added
  // later is not switched.
  if (rigidbodies.empty()) rigidbodies = whole.GetAllBelow<Body>();
  if (spritesRenderer.empty()) spritesRenderer = whole.GetAllBelow<SpriteRenderer>();
  SetGhostly(true);
  // Reported like a shot, but without a projectile, as this module launches none.
  baseController->OnProjectileShooted(*this, nullptr, ProjectileType::None);
  isActivated = true;
}

void UniversalGhostMode::DisableGhostMode() {
  SetGhostly(false);
  isActivated = false;
}

// Nothing sticks in a ghost, and nothing burns, eats or freezes it.
void UniversalGhostMode::ShakeOffEffects() const {
  WeaponGeneric& unit = *baseController->GetWeaponGeneric();
  WeaponController& whole = *unit.WeaponController();
  if (unit.isUnderBlackHoleEffect)
    for (const Ref<WeaponPart>& part : unit.weaponParts) part->StopBlackHoleEffect();
  for (const auto& projectile : whole.GetAllBelow<Projectile::BaseProjectile>()) {
    projectile->transform.SetParent(nullptr);
    projectile->ReturnToPool();
  }
  for (const Ref<WeaponPart>& part : whole.GetAllBelow<WeaponPart>()) part->DisableWeaponEffects();
  for (const auto& limb : whole.GetAllBelow<Character::CharacterPart>()) {
    if (!limb || !limb->CharacterController()) continue;
    limb->CharacterController()->DisableWeaponEffects();
    limb->Unfreeze();
  }
}

void UniversalGhostMode::SetGhostly(bool isGhost) {
  WeaponGeneric& unit = *baseController->GetWeaponGeneric();
  // The two flags run opposite ways: for a ghost this one is false and the next is true.
  unit.CanTakeEarthquakeDamage = !isGhost;
  unit.IsInvulnerability = isGhost;
  for (const auto& character : weaponCharacters)
    if (character) character->IsInvulnerability = isGhost;
  for (const Ref<Body>& body : rigidbodies)
    if (body) body->SetSimulated(!isGhost);
  for (const Ref<SpriteRenderer>& look : spritesRenderer)
    if (look && !look->Get<IgnoreGhostMaterial>()) look->material = isGhost ? ghostMaterial : initialMaterial;
  for (const Ref<Collider>& collider : platformColliders) collider->SetEnabled(!isGhost);
}

}  // namespace Logic::Weapon::UniversalWeapon
