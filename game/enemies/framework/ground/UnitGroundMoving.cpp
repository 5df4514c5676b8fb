/*
 * Drives a unit along x by writing one shared motor to its wheel joints. The destination must be
 * set before StartWeaponMoving, which reads the stored one and then sets direction, speed, push
 * and sound. OnFrame compares the present position with the start and the destination, and ends
 * the move through StopWeaponMoving. Frost and pauses use that same stop without an arrival, so
 * isArrived stays false and a thaw or unpause can start the rest of the way. Initialize must have
 * found the weapon first.
 */
#include "game/enemies/framework/ground/UnitGroundMoving.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/SoundSource.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon {

void UnitGroundMoving::Initialize() {
  weapon = Get<SimpleWeaponGeneric>();
  if (!weapon)
    return Dev::Logger::LogError("Simple weapon generic not found for unit ground moving: " +
                                 (transform.Parent() ? transform.Parent()->Name() : Name()));
  // Wheels already in the suspension win over this component's own list.
  if (!HasWheels()) SetWheels(wheels);
  // The first joint's motor is kept as the measure for later starts, because wheelMotor itself
  // changes with each speed set.
  if (HasWheels() && suspension.wheels.front().joint)
    wheelMotor = initialWheelMotor = suspension.wheels.front().joint->motor;
}

void UnitGroundMoving::ResetState() {
  isArrived = false;
  InitVolumeAdjuster();
}

bool UnitGroundMoving::CanDrive() const {
  return weapon && !weapon->IsDestroyed() && !IsAnyPartForMoveFrozen() && partToCheckPosition;
}

void UnitGroundMoving::StartWeaponMoving(float /*movePosition*/, float speedMultiplier) {
  constexpr float stupidPace = 0.85f;
  isArrived = false;  // who is told in frost to go on does so after it
  if (!CanDrive()) return;
  // The direction comes from TurnOfWheels alone, so a negative multiplier is logged and replaced
  // by 1. Zero passes and gives a motor speed of 0.
  if (speedMultiplier < 0) {
    Dev::Logger::LogError("Trying set negative speed multiplier for " + weapon->WeaponController()->Name());
    speedMultiplier = 1;
  }
  isMoving = true;
  bool hasGrip = EngageWheels();
  float factor = speedMultiplier * TurnOfWheels();
  // Must follow EngageWheels, which has just put the initial speed back. With an initial speed of
  // 200, a multiplier of 0.5, a destination to the left and wheels that carry their own joints, a
  // stupid weapon gets -0.5 * 200 * 0.85 = -85.
  if (!useAcceleration)
    ChangeMotorSpeed(factor * std::fabs(InitialSpeed()) * (weapon->WeaponIsStupid() ? stupidPace : 1));
  // A unit within 1 of its destination, or without an active wheel, gets no push.
  if (hasGrip && std::fabs(CurrentPositionX() - destinationMovingPosition) > 1) SpeedUpMoving();
  PlayMovingSound();
  startMovingPosition = CurrentPositionX();
  if (useAcceleration) Accelerate(factor * InitialSpeed());
  StartMoving();
}

// False when no wheel is left.
bool UnitGroundMoving::EngageWheels() {
  // With acceleration the present speed stays, and the next ramp begins from it.
  if (!useAcceleration) wheelMotor.speed = initialWheelMotor.speed;
  wheelMotor.strength = initialWheelMotor.strength;
  bool isAnyActive = false;
  for (const Wheel& wheel : suspension.wheels) {
    if (wheel.joint) {
      wheel.joint->SetEnabled(true);
      wheel.joint->motor = wheelMotor;
    }
    isAnyActive |= wheel.part && wheel.part->object.IsActive();
  }
  return isAnyActive;
}

// The sign of the motor speed that leads to the destination. A joint on the hull turns its wheel the other way.
float UnitGroundMoving::TurnOfWheels() const {
  // At 10 with a destination of 3 this is -1, and a joint on another object than its wheel makes
  // it 1. The first wheel answers for all, since they share one motor.
  float direction = GetMovingSide(destinationMovingPosition) == MovingSide::LeftToRight ? 1 : -1;
  if (!HasWheels()) return direction;
  const auto& [part, joint] = suspension.wheels.front();
  return part && joint && &part->object != &joint->object ? -direction : direction;
}

// Ramps from the speed the motor has now, so a start in the middle of braking makes no jump. The
// old ramp is killed first, or two would write the same motor. Each step asks CanDrive again, and
// frost or destruction on the way ends the ramp.
void UnitGroundMoving::Accelerate(float speed) {
  accelerator.Kill();
  accelerator = TweenValue(wheelMotor.speed, speed, startMoveAccelerationDuration,
                           [this](float value) { CanDrive() ? ChangeMotorSpeed(value) : accelerator.Kill(); })
                    .Ease(startMoveAcceleration)
                    .Owner(this);
}

void UnitGroundMoving::ChangeMotorSpeed(float newSpeed) {
  wheelMotor.speed = newSpeed;
  for (const Wheel& wheel : suspension.wheels)
    if (wheel.joint) wheel.joint->motor = wheelMotor;
}

// Or it would crawl in.
void UnitGroundMoving::SpeedUpMoving() {
  bool isInView = CurrentPositionX() < InfoGameplayController::instance->HorizontalExtendRight();
  // Sets the velocity outright instead of adding to it, and leaves bodies that are not dynamic
  // alone.
  for (const Ref<WeaponPart>& part : weapon->weaponParts)
    if (Ref<Body> body = part->GetRigidbody(); body && body->Kind() == BodyKind::Dynamic)
      body->SetVelocity({isInView ? speedUpOnScreen : speedUpBehindScreen, 0});
}

void UnitGroundMoving::OnFrame() {
  if (needStopMoving && isMoving) {
    float x = CurrentPositionX(), destination = destinationMovingPosition;
    // Passing the destination counts, as a frame seldom ends exactly on it. From 10 to 3, an x of
    // 3.2 drives on and 2.9 has arrived.
    if (destination >= startMovingPosition ? x >= destination : x <= destination) {
      isMoving = false;
      StopWeaponMoving(true);
    }
  }
  if (adjustVolume.isEnabled) volumeAdjuster.Adjust();
}

// Braking is set up before the arrival is told, because a listener may start the next move at
// once. Done afterwards, it would kill the new ramp or set the new speed to 0.
void UnitGroundMoving::StopWeaponMoving(bool triggerArrivedCallback) {
  isMoving = false;
  if (useAcceleration) {
    accelerator.Kill();
    // Unlike the ramp of Accelerate this one does not ask CanDrive: frost itself calls for the
    // stop, and the motor must still come down to 0.
    accelerator =
        TweenValue(wheelMotor.speed, 0, stopMoveAccelerationDuration, [this](float value) { ChangeMotorSpeed(value); })
            .Ease(stopMoveAcceleration)
            .Owner(this);
  } else {
    ChangeMotorSpeed(0);
  }
  if (triggerArrivedCallback) OnArrivedToDestination();
  if (!isMoving) StopMovingSound();  // who is sent on at once rumbles on
  StopMoving();
}

void UnitGroundMoving::OnArrivedToDestination() {
  // Set before the event: a listener that starts a new move clears it again, and setting it later
  // would keep a thaw from resuming that move.
  isArrived = true;
  onArrivedToDestination();
}

// Keeps an eighth of the velocity, 8 becoming 1. The motors are left as they are.
void UnitGroundMoving::ForceStopMoving() {
  for (const Ref<WeaponPart>& part : weapon->weaponParts)
    if (Ref<Body> body = part->GetRigidbody(); body && body->Kind() != BodyKind::Static)
      body->SetVelocity(body->Velocity() * 0.125f);
}

// A pause leaves isArrived false, so the unit goes on to the stored destination, at multiplier 1
// whatever the earlier start was given.
void UnitGroundMoving::UnPauseWeaponMoving() {
  if (!isArrived) StartWeaponMoving(destinationMovingPosition, 1);
}

void UnitGroundMoving::StopIfFrozen() {
  if (IsAnyPartForMoveFrozen()) StopWeaponMoving(false);
}

// The reset of a unit in its pool thaws it too; that must not start it, or its sound.
void UnitGroundMoving::GoOnIfThawed() {
  // While another wheel or one of the crew is still frozen, CanDrive refuses, so the last thaw
  // gets the unit going.
  if (!isArrived && CanDrive() && object.IsActive()) StartWeaponMoving(destinationMovingPosition, 1);
}

void UnitGroundMoving::OnPartDestroyed(WeaponPart& part) {
  if (part.isCriticalPart || IsAllMovingPartsDestroyed()) StopMovingSound();
}

void UnitGroundMoving::OnDisabled() { StopMovingSound(); }

bool UnitGroundMoving::IsAnyPartForMoveFrozen() const {
  auto isStuck = [](const Wheel& wheel) { return wheel.part && wheel.part->IsFrozen(); };
  auto isStiff = [](const auto& man) {
    // A killed man does not hold the unit up, even when frozen.
    return man && man->IsFrozen() && !man->IsKilled() && !man->isNeedIgnoreAnyPartFrozen;
  };
  return std::ranges::any_of(suspension.wheels, isStuck) || std::ranges::any_of(weaponCharacters, isStiff);
}

bool UnitGroundMoving::IsAllMovingPartsDestroyed() const {
  // Missing parts count as destroyed. Without wheels this is true as well, and PlayMovingSound
  // then stays silent.
  return std::ranges::all_of(suspension.wheels,
                             [](const Wheel& wheel) { return !wheel.part || wheel.part->IsDestroyed(); });
}

Transform& UnitGroundMoving::Tracked() const {
  return partToCheckPosition ? partToCheckPosition->transform : transform;
}

// Tells the side of the move as it began; the overload with a destination judges from where the
// unit is now.
MovingSide UnitGroundMoving::GetMovingSide() const {
  return startMovingPosition < destinationMovingPosition ? MovingSide::LeftToRight : MovingSide::RightToLeft;
}

MovingSide UnitGroundMoving::GetMovingSide(float destination) const {
  return partToCheckPosition && destination <= CurrentPositionX() ? MovingSide::RightToLeft : MovingSide::LeftToRight;
}

void UnitGroundMoving::InitVolumeAdjuster() {
  Ref<Component> player = InfoGameplayController::instance->playerWeaponController;
  // In tank mode the player is the caterpillar part. If there is none, PlayerPosition is null and
  // the volume is left unadjusted.
  if (IsActiveScene(SceneIndex::TankMode))
    player = TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->PlayerCaterpillarPart() : nullptr;
  volumeAdjuster.UnitPosition = Tracked();
  volumeAdjuster.PlayerPosition = player ? &player->transform : nullptr;
}

void UnitGroundMoving::PlayMovingSound() {
  if (movingSoundName.empty() || IsAllMovingPartsDestroyed() || weapon->IsGameEnded() || weapon->IsDestroyed()) return;
  // Then the manager's last source is another's.
  if (SoundsManager::IsSoundExist(movingSoundName, object.Id())) return;
  SoundsManager::PlayLoop(movingSoundName, object.Id(), {.volume = movingSoundVolume});
  if (!adjustVolume.isEnabled || !SoundsManager::instance) return;
  // Must come right after PlayLoop, while the last source is still this loop, and before Adjust,
  // since it takes the present volume as the full one.
  volumeAdjuster.SetSoundSource(SoundsManager::instance->LastSource);
  volumeAdjuster.Settings = adjustVolume.value;
  if (auto source = volumeAdjuster.SoundSource()) source->Returned.Add(this, &UnitGroundMoving::SoundReturned);
  volumeAdjuster.Adjust();
}

// Unsubscribes while the source is still known, then forgets it, so the volume of a returned
// source is no longer changed. A second call finds no source and does no harm, which lets
// StopMovingSound call it too.
void UnitGroundMoving::SoundReturned() {
  if (auto source = volumeAdjuster.SoundSource()) source->Returned.Remove(this, &UnitGroundMoving::SoundReturned);
  volumeAdjuster.SetSoundSource(nullptr);
}

void UnitGroundMoving::StopMovingSound() {
  if (movingSoundName.empty()) return;
  SoundsManager::StopSound(movingSoundName, object.Id());
  SoundReturned();
}

}  // namespace Logic::Weapon
