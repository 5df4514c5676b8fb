// How the BossStage that is the base drives.
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/level/LevelView.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

// A wheel that lacks one of the three components is left out of that list alone, so the lists may
// differ in length. They are only appended to, so a second call would enter each wheel twice.
void BossStage::InitializeWheels() {
  for (const Ref<SceneObject>& wheel : bossWheels) {
    if (Ref<WheelJoint> joint = wheel->Get<WheelJoint>()) wheels.push_back(joint);
    if (Ref<FixedJoint> fixer = wheel->Get<FixedJoint>()) wheelsFixers.push_back(fixer);
    if (Ref<Body> body = wheel->Get<Body>()) wheelMasses.emplace_back(body, body->Mass());
  }
  // The first wheel's motor stands for all of them: ResetDrive gives it to every wheel.
  if (!wheels.empty()) motorPaused = motor = wheels.front()->motor;
}

// Or each appearance would multiply the speed of the one before.
void BossStage::ResetDrive() {
  isMoving = isCharging = isPaused = false;
  motorPaused = motor;
  for (const Ref<WheelJoint>& wheel : wheels) wheel->motor = motor;
}

void BossStage::StartWeaponMoving(float position, int upgrade, float speedMultiplier) {
  if (bossController->IsGameEnded) return;
  StartWeaponMoving(position, speedMultiplier);
  for (const Ref<WheelJoint>& wheel : wheels) {
    // Taken before the wheel is sped up: from speed 100 and upgrade 2 the charge gets 90, while
    // the drive gets 280.
    baseChargeSpeed = chargeSpeed = 0.9f * wheel->motor.speed;
    wheel->motor.speed *= static_cast<float>(upgrade) + 0.8f;
    wheel->motor.strength *= 1 + 0.2f * static_cast<float>(upgrade);
    isVisible = false;
  }
}

void BossStage::StartWeaponMoving(float position, float /*speedMultiplier*/) {
  if (bossController->IsGameEnded) return;
  isMoving = true;
  isCharging = false;
  // The flags are set first, since UnpauseMovement does nothing while both are false.
  UnpauseMovement();
  movePosition = position;
}

void BossStage::StopWeaponMoving() {
  PauseMovement();
  isMoving = false;
}

void BossStage::PauseMovement() {
  if (wheels.empty()) return;
  // Only the first of several pauses saves the motor. A second would save motorStop, and the boss
  // would not drive on.
  if (!std::exchange(isPaused, true)) motorPaused = wheels.front()->motor;
  GiveWheels(motorStop);
}

void BossStage::UnpauseMovement() {
  if (bossController->IsGameEnded || !(isMoving || isCharging) || wheels.empty()) return;
  isPaused = false;
  GiveWheels(motorPaused);
}

void BossStage::GiveWheels(JointMotor newMotor) {
  for (const Ref<WheelJoint>& wheel : wheels) wheel->motor = newMotor;
  for (const Ref<FixedJoint>& fixer : wheelsFixers) fixer->SetEnabled(false);
}

void BossStage::StartKamikadzeCharge(bool justBase) {
  if (bossController->IsGameEnded) return;
  isCharging = true;
  UnpauseMovement();
  float speed = justBase ? baseChargeSpeed : chargeSpeed;
  // Replaces the motor that UnpauseMovement has just given back, so a later pause saves this one.
  GiveWheels({speed, std::fabs(speed)});
  // With justBase, 1500 becomes 200 and 150 stays; without it, 1500 becomes 750 and 300 rises to
  // 500.
  stageMainHealth = justBase ? std::min(stageMainHealth, 200.0f) : std::max(stageMainHealth / 2, 500.0f);
}

void BossStage::CheckDriveEnd() {
  if (!isMoving || isCharging || bossWheels.empty()) return;
  // The boss drives toward smaller x. A charge is let through above, so it may go past
  // movePosition.
  if (bossWheels.front()->transform.Position().x >= movePosition) return;
  bossController->SetCanShootTime();
  bossController->StopWeaponMoving();
}

bool BossStage::CheckEntry() {
  if (isVisible || !isMoving) return true;
  // Once true it stays so until the next upgraded start, so the weapon AI is started once for each
  // entry.
  isVisible = LevelView::ToShare(visibilityDetectPoint->Position()).x < 1;
  if (isVisible) bossController->StartWeaponAI();
  return isVisible;
}
