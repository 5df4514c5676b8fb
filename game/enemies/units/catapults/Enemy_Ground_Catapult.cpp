/*
 * Adds to the wheeled catapult how its spoon is drawn and how frost halts it. SetSpoonRotation
 * fixes the target angle, and WindUp then lets the spoon sink until CheckSpoonRotation finds it
 * past that angle and shoots.
 */
#include "game/enemies/units/catapults/Enemy_Ground_Catapult.h"

#include "runtime/physics/Body.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

void Enemy_Ground_Catapult::OnMovingPartFrozen() {
  WheeledCatapult::OnMovingPartFrozen();
  if (IsAnyPartForMoveFrozen()) Drive(0);
}

void Enemy_Ground_Catapult::OnMovingPartUnFrozen() {
  WheeledCatapult::OnMovingPartUnFrozen();
  if (MayDrive()) Drive(1);
}

void Enemy_Ground_Catapult::SetSpoonRotation(int spoonIndex) {
  // With a default of 150 and an aimed angle of 50 this is 200, stored as -160; inverted it is
  // 100.
  float angle = spoonDefaultRotation[spoonIndex] + (invertSpoonAngle ? -1 : 1) * AimedAngle(spoonIndex);
  angleToRotateSpoon[spoonIndex] = angle > 180 ? angle - 360 : angle;
}

void Enemy_Ground_Catapult::WindUp(int spoonIndex) {
  DisableSpoonSpring(spoonIndex);
  if (CheckSpoonRotation(spoonIndex)) Shoot(spoonIndex);
}

bool Enemy_Ground_Catapult::CheckSpoonRotation(int spoonIndex) const {
  // The sine of half an angle rises steadily from -180 to 180 degrees, so the two can be compared
  // as the angles would be.
  auto halfSine = [](float degrees) { return std::sin(DeltaAngle(0, degrees) / RadiansToDegrees / 2); };
  Ref<Body> base = includeBaseAngle ? catapultSpoonSprings[spoonIndex]->ConnectedBody() : nullptr;
  // The added degree lets the spoon count as drawn slightly early: for a target of -60 and no fix,
  // below -59.
  float wanted = (base ? base->transform.LocalAngle() : 0) + angleToRotateSpoon[spoonIndex] + 1;
  return halfSine(catapultSpoons[spoonIndex]->transform.LocalAngle()) + aimingAngleFix < halfSine(wanted);
}

void Enemy_Ground_Catapult::Shoot(int spoonIndex) {
  TellCrewOfThrow(spoonIndex);
  ThrowSeated(spoonIndex);
  EnemyCatapultBase::Shoot(spoonIndex);
}

void Enemy_Ground_Catapult::CharacterKilled(Character::CharacterBase& character) {
  CatapultBase::CharacterKilled(character);
  StopDrivingSound();
}

}  // namespace Logic::Weapon::Catapult
