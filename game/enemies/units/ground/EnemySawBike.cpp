/*
 * Rides a saw bike toward the left edge of the view and keeps it from getting stuck. Nearly all
 * speed changes go through RideAt, as a share of the initial speed, so ice, thaw and retreats
 * follow the same checks; a dance sets the motor to 0 directly. OnFrame keeps two timers, one for
 * a bike beyond the right edge, which is destroyed, and one for a bike held in place, which backs
 * off and charges again.
 */
#include "game/enemies/units/ground/EnemySawBike.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/modules/melee/UniversalWeaponSaw.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

void EnemySawBike::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                    ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  partMainWheel = wheels.front()->Get<WeaponPart>();
  sawTeeth = Get<UniversalWeapon::UniversalWeaponSaw>()->weaponSaw->Get<Collider>();
}

void EnemySawBike::SpawnWeapon() {
  timeOffScreen = timeHeld = 0;
  GroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft());
  engineParticles->emitting = true;  // its last life may have ended in frost
}

// Stuck beyond the view, it could neither be hit nor let the level end.
void EnemySawBike::OnFrame() {
  constexpr float longestAbsence = 5;
  GroundWeaponGeneric::OnFrame();
  if (isDestroyed) return;
  bool isBeyondView = CurrentPosition().x > InfoGameplayController::instance->HorizontalExtendRight();
  // One frame back in view clears the count, so only an unbroken absence of over 5 seconds
  // destroys it.
  timeOffScreen = isBeyondView ? timeOffScreen + Time::frame : 0;
  if (timeOffScreen > longestAbsence) return weaponParts.front()->PartDestroyed(false);
  ChargeAgainIfHeld();
}

// A fence's rubble may lift it onto the door of a tower's bay, where its saw hangs in the air for good.
void EnemySawBike::ChargeAgainIfHeld() {
  constexpr float patience = 2, retreat = 1;
  // Held means that it should be moving, no part it moves with is frozen, it is slower than 0.5
  // and its saw touches nothing. A bike stopped by what it is sawing is therefore left alone.
  bool isHeld = unitGroundMoving->IsMoving() && !IsAnyPartForMoveFrozen() &&
                weaponParts.front()->GetRigidbody()->Velocity().Length() < 0.5f && sawTeeth->Contacts().empty();
  timeHeld = isHeld ? timeHeld + Time::frame : 0;
  if (timeHeld < patience) return;
  timeHeld = 0;
  RideAt(-0.5f);
  // With a speed of 6 it backs off at 3 for one second, then rides at 6, or at 3 if the engine is
  // frozen by then. RideAt checks again, as the bike may have been destroyed meanwhile.
  CallAfter(retreat, Clock::Game, this, [this] { RideAt(partEngine->IsFrozen() ? 0.5f : 1); });
}

void EnemySawBike::PartDestroyed(bool isCritical) {
  if (isCritical) StopWeaponMoving();
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // The second wheel's state shows whether the wheels are already hidden, so this is done once.
  if (!partMainWheel->IsDestroyed() || wheels.size() < 2 || !wheels[1]->IsActive()) return;
  for (const Ref<SceneObject>& wheel : wheels) wheel->SetActive(false);
}

void EnemySawBike::WeaponDestroyed() {
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  if (!weaponCharacters.empty() && !weaponCharacters.front()->IsKilled()) weaponCharacters.front()->ActivateRagdoll();
}

void EnemySawBike::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (!partEngine->IsFrozen()) return;
  RideAt(0.5f);
  engineParticles->emitting = false;
}

void EnemySawBike::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  // Thawing must not set off a bike whose rider is still dancing; OnCharacterFinishedDansing does
  // that.
  if (weaponCharacters.front()->IsPlayingForcedAnim()) return unitGroundMoving->ChangeMotorSpeed(0);
  // It was another part that thawed, so the engine's slower pace and its stopped particles remain.
  if (partEngine->IsFrozen()) return;
  RideAt(1);
  engineParticles->emitting = true;
}

void EnemySawBike::OnCharacterBeganDansing(Character::CharacterBase& character) {
  GroundWeaponGeneric::OnCharacterBeganDansing(character);
  unitGroundMoving->ChangeMotorSpeed(0);
}

void EnemySawBike::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  GroundWeaponGeneric::OnCharacterFinishedDansing(character);
  RideAt(1);
}

// A negative share rides backward. The call does nothing on a destroyed bike or while a part
// needed for moving is frozen.
void EnemySawBike::RideAt(float shareOfSpeed) {
  if (!isDestroyed && !IsAnyPartForMoveFrozen())
    unitGroundMoving->ChangeMotorSpeed(InitialMovingSpeed() * shareOfSpeed);
}

}  // namespace Logic::Weapon
