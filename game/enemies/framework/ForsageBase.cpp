/*
 * Drives the rocket ram in two stages, both entered through StartWeaponMoving. At first
 * IsFastMoving is false and Approach rolls the unit to a stop line; OnFrame halts it there and
 * starts the wait. StartFastMoving then sets the flag and calls StartWeaponMoving again, which now
 * leads through PressButton to Ignite, and OnPhysicsStep keeps the speed up. Freezing stops the
 * drive without clearing IsFastMoving, so a thaw resumes the stage that was interrupted.
 */
#include "game/enemies/framework/ForsageBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon::Ram {

constexpr const char *rollingSound = "EnemyBatteringRam_Movement", *rocketSound = "Forsage";

void ForsageBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                   ::WeaponController& controller) {
  ForsageFire->InitializeParticle(::GameSide::AI);
  BatteringRamBase::InitializeWeapon(projectileControl, controller);
}

void ForsageBase::SpawnWeapon() {
  BatteringRamBase::SpawnWeapon();
  for (const Ref<SceneObject>& wheel : wheels) {
    // StopWeaponMoving leaves the motors at speed 0, so a reused unit needs its initial motor
    // back.
    wheel->Get<WheelJoint>()->SetEnabled(true);
    wheel->Get<WheelJoint>()->motor = initialWheelMotor;
  }
  IsFastMoving = IsStickmanPressedButton = false;
  ForsageFire->DisableEmittion(true);
  // WeaponDestroyed moves the jet to the road and turns it; this puts it back on the rocket.
  ForsageFire->ResetLocalPosition();
  ForsageFire->transform.SetLocalRotation({});
}

void ForsageBase::StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) {
  if (IsAnyPartForMoveFrozen()) return;
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft());  // a thaw wakes the mover too
  IsFastMoving ? PressButton() : Approach();
}

void ForsageBase::Approach() {
  ShowDriver("Idle");
  // Travel is towards smaller x: with the right edge at 30, OnFrame stops the ram once it is left
  // of 20.
  movingToPos = {InfoGameplayController::instance->HorizontalExtendRight() - 10, 0};
  SetPartsVelocity(-15);
  SetWheelMotorSpeed(initialWheelMotor.speed);
  if (!isDestroyed) SoundsManager::PlayLoop(rollingSound, Id());
  unitGroundMoving->SetIsMovingObsolete(true);
}

void ForsageBase::OnFrame() {
  if (!unitGroundMoving || !unitGroundMoving->IsMoving() || CurrentPosition().x >= movingToPos.x) return;
  StopWeaponMoving();
  // A thaw during the wait can start Approach again and bring the ram back here. The running pause
  // keeps that from starting a second countdown; after the fast drive no wait follows.
  if (!IsFastMoving && !pause.IsRunning()) pause = StartRoutine(StartFastMoving());
}

Routine ForsageBase::StartFastMoving() {
  bool isSimplified = InitController::instance && InitController::instance->IsLevelSimplified();
  // With the default 3 seconds, a stupid unit on a simplified level waits 3 + 1 + 1 = 5.
  co_await Seconds(DelayStayToForsage + (WeaponIsStupid() ? 1.0f : 0) + (isSimplified ? 1.0f : 0));
  // A freeze that outlasts the countdown holds the ram here; otherwise StartWeaponMoving would
  // return at once and the fast stage would not begin.
  co_await While([this] { return IsAnyPartForMoveFrozen(); });
  IsFastMoving = true;
  StartWeaponMoving(0, 1);
}

void ForsageBase::PressButton() {
  SoundsManager::StopSound(rollingSound, Id());
  ShowDriver("ButtonPush");
  soundPush.Stop();
  if (object.IsActive() && !isDestroyed) soundPush = StartRoutine(DelaySoundPush());
  // Each press replaces the pending ignition and sound, so several thaws in a row still lead to
  // one ignition, timed from the last press.
  waitAnimTween.Kill();
  waitAnimTween = CallAfter(AnimPressButtonDuration, Clock::Real, this, [this] { Ignite(); });
}

Routine ForsageBase::DelaySoundPush() {
  // The sound falls in the middle of the press, 0.275 of 0.55 seconds in, and is held back further
  // while the unit is frozen.
  co_await Seconds(AnimPressButtonDuration / 2);
  co_await While([this] { return isDestroyed || IsFrozen(); });
  SoundsManager::PlaySound(rocketSound);
}

// A driver who begins to dance with his finger on the button only delays it; nothing else would start him again.
void ForsageBase::Ignite() {
  if (isDestroyed) return;
  if (IsAnyPartForMoveFrozen()) {
    waitAnimTween = CallAfter(AnimPressButtonDuration, Clock::Real, this, [this] { Ignite(); });
    return;
  }
  ForsageFire->EnableEmittion(false);
  movingToPos = {InfoGameplayController::instance->HorizontalExtendLeft(), 0};
  if (Body& hull = *weaponParts.front()->GetRigidbody(); hull.Kind() != BodyKind::Static) hull.ApplyImpulse({-2500, 0});
  // The factor keeps the sign, so the wheels turn the same way as on the approach: 3 becomes 300.
  SetWheelMotorSpeed(100 * initialWheelMotor.speed);
  IsStickmanPressedButton = true;
  unitGroundMoving->SetIsMovingObsolete(true);
}

void ForsageBase::OnPhysicsStep() {
  if (!IsFastMoving || !IsStickmanPressedButton || isImprisonedInBubble || IsAnyPartForMoveFrozen()) return;
  Body& hull = *weaponParts.front()->GetRigidbody();
  // A hull slowed to -40 is set to -55, and its vertical speed to 0; one at -52 or -60 is left
  // alone.
  if (hull.Velocity().x > -50) hull.SetVelocity({-55, 0});
}

void ForsageBase::StopWeaponMoving() {
  if (!isDestroyed) ForsageFire->DisableEmittion(false);  // a wreck burns on
  SoundsManager::StopSound(rollingSound, Id());
  // Stops this sound by name, without an id, so it falls silent for other rams too.
  SoundsManager::StopAllSoundsByName(rocketSound);
  wheelMotor.speed = 0;
  for (const Ref<SceneObject>& wheel : wheels) wheel->Get<WheelJoint>()->motor = wheelMotor;
  SetPartsVelocity(0);
  if (!IsAnyPartForMoveFrozen())
    for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetSpin(0);
  unitGroundMoving->SetIsMovingObsolete(false);
  // The button counts as released, which ends the push in OnPhysicsStep until Ignite runs again.
  IsStickmanPressedButton = false;
}

// Its mover knows no way to go, so a dance on the way in would end the drive.
void ForsageBase::UnPauseWeaponMoving() {
  if (!IsFastMoving) StartWeaponMoving(0, 1);
}

void ForsageBase::SetWheelMotorSpeed(float motorSpeed) {
  for (const Ref<SceneObject>& wheel : wheels) {
    // Wheels that are no longer active are passed over, so the rest go on driving.
    Ref<WheelJoint> axle = wheel->IsActive() ? wheel->Get<WheelJoint>() : nullptr;
    if (!axle) continue;
    axle->SetEnabled(true);
    wheelMotor.speed = motorSpeed;
    axle->motor = wheelMotor;
  }
}

void ForsageBase::SetPartsVelocity(float xVel) {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (Body& body = *part->GetRigidbody(); body.Kind() != BodyKind::Static) body.SetVelocity({xVel, 0});
}

void ForsageBase::ShowDriver(std::string_view state) {
  if (!weaponCharacters.empty() && weaponCharacters.front()->object.IsActive())
    weaponCharacters.front()->AnimatorController()->Play(state);
}

void ForsageBase::AddForceForAllParts(float xVel) {
  if (IsAnyPartForMoveFrozen()) return;
  StartWeaponMoving(0, 1);
  // Approach has just set -15, and xVel replaces it: after a thaw the parts move on at -10. In the
  // fast stage the speed is left to Ignite.
  if (!IsFastMoving) SetPartsVelocity(xVel);
}

void ForsageBase::OnMovingPartFrozen() {
  StopWeaponMoving();
  // Does nothing while a part needed for moving is frozen. Otherwise the drive starts again from
  // rest.
  AddForceForAllParts(0);
  BatteringRamBase::OnMovingPartFrozen();
}

void ForsageBase::OnCharacterFrozen() {
  StopWeaponMoving();
  AddForceForAllParts(0);
  BatteringRamBase::OnCharacterFrozen();
}

void ForsageBase::OnPartUnFrozen(WeaponPart& part) {
  AddForceForAllParts(-10);
  BatteringRamBase::OnPartUnFrozen(part);
}

void ForsageBase::OnMovingPartUnFrozen() {
  AddForceForAllParts(-10);
  BatteringRamBase::OnMovingPartUnFrozen();
}

void ForsageBase::OnCharacterUnFrozen() {
  AddForceForAllParts(-10);
  BatteringRamBase::OnCharacterUnFrozen();
}

void ForsageBase::PartDestroyed(bool isCritical) {
  BatteringRamBase::PartDestroyed(isCritical);
  // The base call may have destroyed the unit, so the flag is read after it and a wreck is not
  // driven on.
  if (!isDestroyed) AddForceForAllParts(-10);
}

// Its jet would hang in the air where the rocket was: it burns on in the wreck.
void ForsageBase::WeaponDestroyed() {
  ForsageFire->EnableEmittion(true);
  // Where there is road below, the jet is laid on it and turned by 90 degrees; without any it
  // stays where it was.
  if (auto road = GroundBelow(ForsageFire->transform.Position())) {
    ForsageFire->transform.SetPosition(*road);
    ForsageFire->transform.SetAngle(90);
  }
  BatteringRamBase::WeaponDestroyed();
  SoundsManager::StopAllSoundsByName(rocketSound);
}

void ForsageBase::OnDisabled() {
  // The ignition runs on the real clock and would otherwise still fire on a disabled unit.
  waitAnimTween.Kill();
  if (ForsageFire && ForsageFire->object.IsActive()) ForsageFire->DisableEmittion(true);
  SoundsManager::StopSound(rollingSound, Id());
  SoundsManager::StopAllSoundsByName(rocketSound);
  BatteringRamBase::OnDisabled();
}

void ForsageBase::OnDestroyed() { SoundsManager::StopAllSoundsByName(rocketSound); }

}  // namespace Logic::Weapon::Ram
