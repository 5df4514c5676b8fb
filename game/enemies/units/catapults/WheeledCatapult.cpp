/*
 * Drives a catapult to its place and runs its spoons once it has come into view. StartWeaponMoving
 * sets the wheels going and records the target, and OnFrame stops them when HasPassed says so.
 * From the first sight on, OnFrame takes each ready spoon through loading, aiming and WindUp, one
 * stage a frame. The derived class supplies the aim, the wind-up, the arrival test and the driving
 * sound.
 */
#include "game/enemies/units/catapults/WheeledCatapult.h"

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon::Catapult {

// The first wheel's motor serves for all wheels. Drive scales from initialWheelMotor, so repeated
// changes of speed never add up.
void WheeledCatapult::OnCreated() { wheelMotor = initialWheelMotor = catapultWheels.at(0)->Get<WheelJoint>()->motor; }

void WheeledCatapult::StartWeaponMoving(float position, float /*speedMultiplier*/) {
  if (!isDestroyed) SoundsManager::PlayLoop(DrivingSound(), Id());
  for (const Ref<SceneObject>& wheel : catapultWheels) wheel->Get<WheelJoint>()->SetEnabled(true);
  Drive(1);
  isVisible = false;
  isMoving = true;
  movePosition = position;
  if (object.IsActive()) fasterStart = StartRoutine(FasterMovingAfterSpawn());
}

Routine WheeledCatapult::FasterMovingAfterSpawn() {
  // It enters at double speed for 1.5 seconds: a motor set to 300 runs at 600 and then at 300
  // again.
  if (!isDestroyed && IsWeaponActive()) Drive(2);
  co_await Seconds(1.5f);
  if (wheelMotor.speed != 0) Drive(1);  // it may have been stopped meanwhile
}

void WheeledCatapult::Drive(float shareOfSpeed) {
  wheelMotor.speed = initialWheelMotor.speed * shareOfSpeed;
  for (const Ref<SceneObject>& wheel : catapultWheels) wheel->Get<WheelJoint>()->motor = wheelMotor;
}

void WheeledCatapult::StopWeaponMoving() {
  StopDrivingSound();
  Drive(0);
  isMoving = false;
}

void WheeledCatapult::StopDrivingSound() { SoundsManager::StopSound(DrivingSound(), Id()); }

void WheeledCatapult::PauseWeaponMoving() {
  Drive(0);
  OnMovingPartFrozen();
}

bool WheeledCatapult::IsAnyPartForMoveFrozen() const {
  return std::ranges::any_of(catapultWheels, [](const Ref<SceneObject>& wheel) {
    Ref<WeaponPart> part = wheel->Get<WeaponPart>();
    return part && part->IsFrozen();
  });
}

void WheeledCatapult::OnMovingPartUnFrozen() {
  if (MayDrive()) SoundsManager::PlayLoop(DrivingSound(), Id());
}

void WheeledCatapult::OnFrame() {
  if (!MayWork()) return;
  if (isVisible) LeaveIfThrownOut();
  if (isMoving && HasPassed(movePosition)) StopWeaponMoving();
  // ComesIntoView is asked only until it first succeeds, so StartWeaponAI runs once for each
  // StartWeaponMoving, which clears isVisible.
  if ((!isVisible && !ComesIntoView()) || IsOperatorDancing(0)) return;
  for (int i = 0; i < SpoonCount(); i++) {
    if (!IsSpoonReady(i)) continue;
    if (!projectiles[i]) {
      LoadProjectileToCatapult(i);
    } else if (AiAimDistance[i] == noAim) {
      GetNextAIAimDistance(i);
      SetSpoonRotation(i);
      SetCharacterAnimationTime(i);
    } else {
      WindUp(i);
    }
  }
}

bool WheeledCatapult::IsInView() const {
  return visibilityDetectPoint->Position().x < InfoGameplayController::instance->HorizontalExtendRight();
}

bool WheeledCatapult::ComesIntoView() {
  isVisible = IsInView();
  if (isVisible) StartWeaponAI();
  return isVisible;
}

// Hits may push it back beyond the edge, where it would stand unseen for good.
void WheeledCatapult::LeaveIfThrownOut() {
  constexpr float patience = 5;
  // Only an unbroken stay out of view counts: after 3 seconds outside, a single frame in view
  // starts the count from 0 again. In TankMode it stays at 0.
  secondsThrownOut = IsInView() || IsActiveScene(SceneIndex::TankMode) ? 0 : secondsThrownOut + Time::frame;
  if (secondsThrownOut < patience) return;
  auto critical = std::ranges::find_if(weaponParts, [](const auto& part) { return part && part->isCriticalPart; });
  // Breaking the critical part is preferred; with no such part left in the list the whole weapon
  // is destroyed directly.
  critical != weaponParts.end() ? (*critical)->PartDestroyed(false) : WeaponDestroyed();
}

float WheeledCatapult::AimedAngle(int spoonIndex) const {
  return GameMath::AimDistanceToSpoonAngle(AiAimDistance[spoonIndex], maxSpoonRotate[spoonIndex],
                                           minSpoonRotate[spoonIndex], true);
}

void WheeledCatapult::SetCharacterAnimationTime(int spoonIndex) {
  if (accordance == SpoonCharacterAccordance::MultipleSpoonsOneCharacter) return;
  for (int i = 0; i < std::ssize(weaponCharacters); i++) {
    // With several spoons and several characters, character i serves spoon i alone. In the
    // arrangements that get past both tests, all the characters follow the spoon just aimed.
    if (accordance == SpoonCharacterAccordance::MultipleSpoonsMultipleCharacters && i != spoonIndex) continue;
    weaponCharacters[i]->WeaponLoaded();
    weaponCharacters[i]->SetCharacterAnimationTime(AimedAngle(spoonIndex));
  }
}

void WheeledCatapult::PartDestroyed(bool isCritical) {
  EnemyCatapultBase::PartDestroyed(isCritical);
  if (isCritical) StopWeaponMoving();
}

void WheeledCatapult::WeaponDestroyed() {
  EnemyCatapultBase::WeaponDestroyed();
  fasterStart.Stop();
  StopWeaponMoving();
}

void WheeledCatapult::OnDisabled() {
  EnemyCatapultBase::OnDisabled();
  StopDrivingSound();
}

}  // namespace Logic::Weapon::Catapult
