/*
 * Flies a unit whose parts draw on one health pool, and ends it in one burst. Initialization sets
 * up the debris and the FlyOnGridController, and each spawn undoes what the previous life left
 * behind: debris, frost, position and health. Hits lower the shared health. Full frost switches
 * the flight off, and the unit then ends through a collision. Every way out runs through
 * WeaponDestroyed, which bursts the parts before the base class does its share and then stops
 * flight and sound.
 */
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/GroupWeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void FlyWeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const Ref<WeaponPart>& part : weaponParts) {
    Ref<SpriteRenderer> look = part->GetSpriteRenderer();
    // Debris takes over the drawing order of its part; a part without a sprite gives it 0.
    if (part->destroyedPart) part->destroyedPart->InitPart(look ? look->order : 0, WeaponPartMaterial::Wood, part);
  }
  // A controller already placed on the object is reused, so a repeated initialization does not add
  // a second one.
  flyOnGridController = Get<Pathfind::FlyOnGridController>();
  if (!flyOnGridController) flyOnGridController = object.Add<Pathfind::FlyOnGridController>();
  // Kept for SpawnWeapon, which puts a reused unit back here after its last flight has carried it
  // away.
  initialPosition = transform.LocalPosition();

  Pathfind::FlyOnGridController& flight = *flyOnGridController;
  // The size is cut to whole cells, so 2.5 counts as 2.
  flight.Initialize({static_cast<int>(unitSize.x), static_cast<int>(unitSize.y)}, towerCellOffset, rightSideCellOffset,
                    topCellOffset, bottomCellOffset);
  flight.flySpeed = flyingSpeed;
  flight.minDistanceToNextPointInPoints = minDistanceToNextPointInPoints;
  flight.maxDistanceToNextPointInPoints = maxDistanceToNextPointInPoints;
  flight.arrivedDestinationPause = arrivedDestinationPause;
}

void FlyWeaponGeneric::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  // Pieces from an earlier burst are cleared away before they are dressed for the current name and
  // upgrade level, both of which must therefore be set before the spawn.
  for (const Ref<WeaponDebris>& debris : GetAllDebrises()) {
    debris->ForceDeactivate();
    debris->InitDebrisSprites(::GameSide::AI, CatapultName(), CatapultUpgrade());
  }
  object.SetActive(true);
  DestroyFrozenEffect();
  ChangeAllPartsBodyType(BodyKind::Kinematic);
  flyOnGridController->EnableFly();
  transform.SetLocalPosition(initialPosition);
  isFlyFrozen = false;
  // A maxHealth of 100 with a multiplier of 1.5 gives 150 for all parts together.
  currentHealth = maxHealth * GetWeaponHealthMultiplier();
}

void FlyWeaponGeneric::StartFlying(Vector3, float) {
  // A unit caught in a bubble neither sets off nor hums.
  if (WeaponController()->isImprisonedInBubble) return;
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying();
  PlayFlyingSound();
}

// Shared by destruction and by the return to the pool, so both leave the controller in the same
// state.
void FlyWeaponGeneric::StopFlyOnFrid() {
  flyOnGridController->DisableFly();
  flyOnGridController->OnWeaponDestroyed();
}

// A frozen one is left to its fall.
void FlyWeaponGeneric::WeaponHit(float hitForce) {
  if (IsDestroyed()) return;
  // Damage counts while frozen too. With 30 left, a hit of 40 gives -10: an unfrozen unit is
  // destroyed at once, while a frozen one stays until it collides or is hit again after a thaw.
  currentHealth -= hitForce;
  if (currentHealth <= 0 && !IsFrozen()) WeaponDestroyed();
}

void FlyWeaponGeneric::FrozenAllPart() {
  // Frost does not take hold past the right edge of the view. Without a part to check, the unit
  // counts as within view.
  bool isBeyondView = partForCheckWeaponCanGetDamage && partForCheckWeaponCanGetDamage->transform.Position().x >
                                                            InfoGameplayController::instance->HorizontalExtendRight();
  // A second frost during the fall would reset the bodies again, so it is ignored.
  if (isFlyFrozen || isBeyondView) return;
  flyOnGridController->OnWeaponFreezed();
  // The unit and its parts each have their own invulnerability, and both are lifted.
  IsInvulnerability = false;
  for (const Ref<WeaponPart>& part : weaponParts) {
    part->isInvulnerability = false;
    part->ResetRigidbody();
  }
  // A loop of its own, so that every part has been reset before the first is frozen.
  for (const Ref<WeaponPart>& part : weaponParts) {
    // Groups get no frost of their own.
    if (dynamic_cast<GroupWeaponPart*>(part.Get())) continue;
    part->SetFrozen(GameConsts::frozenDuration, false, true, true);
    if (part->FrozenPart()) part->FrozenPart()->SetMaskInteraction(MaskInteraction::None);
  }
  flyOnGridController->DisableFly();
  // Stays set until the next SpawnWeapon, which also enables the flight again.
  isFlyFrozen = true;
  StopFlyingSound();
}

void FlyWeaponGeneric::OnMovingPartFrozen() {
  flyOnGridController->OnWeaponFreezed();
  StopFlyingSound();
}

void FlyWeaponGeneric::CollisionWithGround() {
  IsInvulnerability = false;
  WeaponDestroyed();
}

// An obstacle ends only a unit that is frozen; in normal flight the contact is ignored.
void FlyWeaponGeneric::CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) {
  if (IsFrozen()) CollisionWithGround();
}

void FlyWeaponGeneric::WeaponDestroyed() {
  if (isDestroyed) return;
  // Comes before the base class, while the parts are still in place to give their debris a
  // position.
  if (isActivateAllDestroyedParts) Burst();
  SimpleWeaponGeneric::WeaponDestroyed();
  StopFlyOnFrid();
  StopFlyingSound();
}

void FlyWeaponGeneric::Burst() {
  // The death of its last rider would otherwise destroy it a second time from in here.
  isDestroyed = true;
  // Read before the parts are switched off, and passed on to the debris at the end.
  bool wasFrozen = IsFrozen();
  for (const Ref<WeaponPart>& part : weaponParts) {
    if (part->destroyedPart) part->destroyedPart->ActivateDebris(part->transform, false);
    for (const auto& rider : part->charactersStandingOn) {
      if (!rider) continue;
      // Detached first, because a rider still attached would be switched off along with the part.
      rider->transform.SetParent(nullptr);
      rider->CharacteKilled();
    }
  }
  // Waits until each part has released its debris and riders.
  for (const Ref<WeaponPart>& part : weaponParts) part->object.SetActive(false);
  if (wasFrozen)
    for (const Ref<WeaponDebris>& debris : GetAllDebrises()) debris->SetFrozen();
  // Put back so that SimpleWeaponGeneric::WeaponDestroyed, which WeaponDestroyed calls next, does
  // not find the unit already destroyed.
  isDestroyed = false;
}

// Taken back to its pool alive, it must not fly on and hum there.
void FlyWeaponGeneric::OnDisabled() {
  SimpleWeaponGeneric::OnDisabled();
  // Goes on only if the object itself was switched off; if it is still active, flight and sound
  // are left alone. The controller is null until InitializeWeapon has run.
  if (object.IsActive() || !flyOnGridController) return;
  StopFlyOnFrid();
  StopFlyingSound();
}

void FlyWeaponGeneric::PlayFlyingSound() {
  if (flyingSoundName.empty() || (!weaponParts.empty() && weaponParts.front()->IsDestroyed())) return;
  SoundsManager::PlayLoop(flyingSoundName, object.Id());
}

void FlyWeaponGeneric::StopFlyingSound() {
  if (!flyingSoundName.empty()) SoundsManager::StopSound(flyingSoundName, object.Id());
}

void FlyWeaponGeneric::ChangeAllPartsBodyType(BodyKind kind) {
  for (const Ref<WeaponPart>& part : weaponParts) {
    Ref<Body> body = part->GetRigidbody();
    // Parts without a body are passed over.
    if (!body) continue;
    body->SetKind(kind);
    body->SetFullContacts(true);
  }
}

// Leaves out parts without debris, so callers can use each entry without a null check.
std::vector<Ref<WeaponDebris>> FlyWeaponGeneric::GetAllDebrises() const {
  std::vector<Ref<WeaponDebris>> all;
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->destroyedPart) all.push_back(part->destroyedPart);
  return all;
}

// Clears the look from the debris pieces as well, since a frozen unit's burst passes the frost on
// to them.
void FlyWeaponGeneric::DestroyFrozenEffect() {
  for (const Ref<WeaponPart>& part : weaponParts) FrozenLook::RemoveFrom(part->object);
  for (const Ref<WeaponDebris>& debris : GetAllDebrises())
    for (const auto& piece : debris->particleList)
      if (piece) FrozenLook::RemoveFrom(piece->object);
}

}  // namespace Logic::Weapon
