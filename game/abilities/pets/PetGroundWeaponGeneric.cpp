/*
 * Drives a pet along the ground by the motors of its wheels. Each trip has a start and a
 * destination; OnFrame watches for the arrival, stops the pet and lets OnArrivedToDestination
 * choose a new trip, so pacing goes on while the status is Moving. PetShoot breaks that circle by
 * changing the status to Attack. Freezing and the end of the game stop the wheels too, and a thaw
 * sends the pet to a new destination.
 */
#include "game/abilities/pets/PetGroundWeaponGeneric.h"

#include "game/abilities/pets/PetPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/math/Random.h"

void PetGroundWeaponGeneric::InitializeWeapon(PetWeaponController& holder) {
  PetWeaponGeneric::InitializeWeapon(holder);
  // The first wheel's motor is the pattern for all wheels, so the list must not be empty. The
  // untouched copy keeps the authored speed, which later changes start from.
  wheelMotor = initialWheelMotor = wheels.front()->motor;
  float left = InfoGameplayController::instance->HorizontalExtendLeft();
  // With the left edge at -20, the pet paces between -10 and -5.
  destinationIntervalPos = {left + 10, left + 15};
}

void PetGroundWeaponGeneric::SpawnPet(Vector2 position) {
  PetWeaponGeneric::SpawnPet(position);
  SetPace(GetIgnoreSlowmoScaler());
  destinationMovingPosition = destinationIntervalPos[1];
  StartPetMoving();
}

Ref<Transform> PetGroundWeaponGeneric::EffectsParent() const {
  for (const Ref<PetPart>& part : petParts)
    if (part && part->object.IsActive()) return part->transform;
  return nullptr;
}

float PetGroundWeaponGeneric::X() const { return petParts.front()->transform.Position().x; }

void PetGroundWeaponGeneric::StartPetMoving() {
  if (isGameEnded) return;
  isMoving = true;
  startMovingPosition = X();
  // A frozen pet keeps the new trip on record, but its wheels and its sound stay off.
  if (IsAnyPartForMoveFrozen()) return;
  wheelMotor = initialWheelMotor;
  for (const Ref<HingeJoint>& wheel : wheels) wheel->useMotor = true;
  float speed = std::fabs(initialWheelMotor.speed) * GetIgnoreSlowmoScaler();
  ChangeMotorSpeed(destinationMovingPosition > X() ? speed : -speed);
  StartMovingSound();
}

void PetGroundWeaponGeneric::MoveOn() {
  destinationMovingPosition = GetNextDestination();
  StartPetMoving();
}

void PetGroundWeaponGeneric::StopPetMoving() {
  isMoving = false;
  ChangeMotorSpeed(0);
  StopMovingSound();
}

void PetGroundWeaponGeneric::ChangeMotorSpeed(float newSpeed) {
  wheelMotor.speed = newSpeed;
  // wheelMotor is a copy, so a new speed has no effect until it is written back to every wheel.
  for (const Ref<HingeJoint>& wheel : wheels) wheel->motor = wheelMotor;
}

float PetGroundWeaponGeneric::GetNextDestination() const {
  return Random::Shared().Range(destinationIntervalPos[0], destinationIntervalPos[1]);
}

bool PetGroundWeaponGeneric::IsAnyPartForMoveFrozen() const { return IsFrozen && !IsDestroyed; }

void PetGroundWeaponGeneric::OnFrame() {
  if (!needStopMoving || !isMoving) return;
  // The side comes from where the trip began, so overshooting counts as arrival. From -5 to -9 the
  // side is -1, and the pet stops at the first frame with X at or below -9.
  float side = destinationMovingPosition >= startMovingPosition ? 1 : -1;
  if ((X() - destinationMovingPosition) * side < 0) return;
  StopPetMoving();
  OnArrivedToDestination();
}

void PetGroundWeaponGeneric::OnArrivedToDestination() {
  if (status == Status::Moving && !isGameEnded) MoveOn();
}

void PetGroundWeaponGeneric::StartWeaponRecharge() {
  PetWeaponGeneric::StartWeaponRecharge();
  status = Status::Moving;
}

void PetGroundWeaponGeneric::PetShoot() {
  StopPetMoving();
  status = Status::Attack;
}

void PetGroundWeaponGeneric::OnPetFrozen(float duration) {
  PetWeaponGeneric::OnPetFrozen(duration);
  StopPetMoving();
}

void PetGroundWeaponGeneric::OnPetUnfrozen() {
  PetWeaponGeneric::OnPetUnfrozen();
  MoveOn();
}

void PetGroundWeaponGeneric::GameEnded(bool isWin) {
  PetWeaponGeneric::GameEnded(isWin);
  StopPetMoving();
}

void PetGroundWeaponGeneric::SetPace(float scaler) {
  for (const Ref<PetPart>& part : petParts) part->SetPace(scaler);
  // The sign of the current speed keeps the direction, and a standing pet is not set rolling by a
  // change of pace.
  if (wheelMotor.speed != 0) ChangeMotorSpeed(std::copysign(initialWheelMotor.speed * scaler, wheelMotor.speed));
}
