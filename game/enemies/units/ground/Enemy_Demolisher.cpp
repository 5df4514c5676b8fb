/*
 * Each frame this rolls the ram to the left, or stops it to attack once crushGoal is set, and lets
 * the arm turn only while it stands. isMoving tells the two states apart, and isCanMoving shuts
 * both off after a defeat or the end of the game until the next spawn. Frost and dances hold the
 * sting, the arm and the hull through FreezeMechanism, whose counterpart UnfreezeMechanism reads
 * the sting's flags to resume a stroke midway. OnCreated has to run before a spawn, as it looks up
 * the joints and bodies that the other methods use unchecked.
 */
#include "game/enemies/units/ground/Enemy_Demolisher.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/soldiers/Detectors.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

static constexpr const char* demolisherRolling = "EnemyBatteringRam_Movement";

Logic::Character::CharacterBase& Enemy_Demolisher::Driver() const { return *weaponCharacters.front(); }

static bool IsLost(const Ref<SceneObject>& wheel) { return wheel->Get<WeaponPart>()->IsDestroyed(); }

Body& Enemy_Demolisher::Hull() const { return *weaponParts.front()->GetRigidbody(); }

void Enemy_Demolisher::OnCreated() {
  // The untouched copy is the base for each later start, so a slower drive never compounds.
  wheelMotor = initialWheelMotor = ramWheels.front()->Get<WheelJoint>()->motor;
  launcherStingRigidbody = launcherSting->Get<Body>();
  launcherSpring = launcherSting->Get<SpringJoint>();
  launcherStingFixedJoint = launcherSting->Get<FixedJoint>();
  launcherWeaponPart = launcherSting->Get<WeaponPart>();
  stingStartPosition = launcherSting->transform.LocalPosition();
  // Read here, the distance is the one the spring was built with, before a spawn calls SetSpring.
  stingStartPositionOffset = launcherSpring->distance + 0.15f;
  if (Camera::Main()) mainCameraRotation = Camera::Main()->transform.Angles();
  Detectors::Bind(this, detectors);
}

void Enemy_Demolisher::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
  JointLimits limits = launcher->Get<HingeJoint>()->limits;
  // The limits change sign and are shifted: a lower limit of 10 gives 2 - 10 = -8, and an upper
  // one of -30 gives -5 + 30 = 25.
  minLauncherRotate = 2 - limits.lower;
  maxLauncherRotate = -5 - limits.upper;
  launcher->Get<WeaponPart>()->SetAsLauncher();
  launcherWeaponPart->SetAsLauncher();
}

void Enemy_Demolisher::SpawnWeapon() {
  // The last life may have ended with the mechanism frozen, so its bodies become dynamic first.
  // This still reads the old sting flags and may wake the tween or the spring; the lines below
  // kill the one and disable the other.
  UnfreezeMechanism();
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  currentWeaponCharacters = static_cast<int>(weaponCharacters.size());
  isStingMovingTowards = isStingMovingBackwards = isGaveDamage = isCanAttack = isMoving = false;
  SetSpring(StingBackwardsDistance, StingBackwardsFrequency);
  goBackTween.Kill();
  crushGoal = nullptr;
  isCanMoving = true;
  AngleToRotate = noAngle;
  launcherStingRigidbody->SetSimulated(true);
  launcherSting->Get<Collider>()->SetEnabled(true);
  WeaponGeneric::SpawnWeapon();
  // A lost wheel or a bubble may have unlocked the rotation in the last life.
  LockRotation(true);
  launcherStingFixedJoint->SetEnabled(true);
  launcherSpring->SetEnabled(false);
  damageMultipliers.Clear();
}

void Enemy_Demolisher::LockRotation(bool locked) {
  for (const Ref<Body>& body : partsWithFreezRotation) body->SetLocks({.rotation = locked});
}

void Enemy_Demolisher::OnEnabled() {
  WeaponGeneric::OnEnabled();
  EventManager::gameEnded.Add(this, &Self::EndGame);
  // In a bubble OnFrame does nothing, and the parts may tumble freely.
  if (WeaponController() && WeaponController()->isImprisonedInBubble) LockRotation(false);
}

void Enemy_Demolisher::OnDisabled() {
  WeaponGeneric::OnDisabled();
  EventManager::gameEnded.Remove(this, &Self::EndGame);
  SoundsManager::StopSound(demolisherRolling, object.Id());
}

void Enemy_Demolisher::OnFrame() {
  if (!WeaponController() || WeaponController()->isImprisonedInBubble) return;
  // Driving is settled before the arm, so a ram that stops in this frame can already turn its arm
  // in it.
  if (!isDestroyed && isCanMoving) DriveOrAttack();
  launcherSpringLinerenderer->points[1] = {launcherSting->transform.LocalPosition().x + 0.5f, 0, 0};
  if (!isMoving && !isDestroyed && Time::scale != 0) TurnArm();
  // It rolls towards negative x, so this dampens only a push backwards, frame by frame: 12 becomes
  // 6, then 3, and is then left alone.
  if (Hull().Velocity().x > 5) Hull().SetVelocity(Hull().Velocity() / 2);
}

// One that stands already, because frost has stopped it just before its goal, attacks as well.
void Enemy_Demolisher::DriveOrAttack() {
  if (crushGoal && crushGoal->object.IsActive()) {
    // The cycle is started once and then left to run, while this branch is passed in each frame
    // that the goal stays active.
    if (!attackCycle.IsRunning()) attackCycle = StartRoutine(AttackCycle());
    if (isMoving) StopWeaponMoving();
    return;
  }
  crushGoal = nullptr;
  // It would never reach another goal.
  if (std::ranges::all_of(ramWheels, &IsLost)) return weaponParts.front()->PartDestroyed(false);
  // Until nothing holds it back, an attack cycle already running goes on; it is stopped only when
  // the ram really sets off.
  if (isMoving || IsAnyPartForMoveFrozen() || Driver().IsPlayingForcedAnim()) return;
  attackCycle.Stop();
  HaltParts();
  StartWeaponMoving(0, 1);
}

// It drives on with what wheels it has left.
bool Enemy_Demolisher::IsAnyPartForMoveFrozen() const {
  // A frozen driver counts like a frozen wheel, and wheels without a WeaponPart are passed over.
  return Driver().IsFrozen() || std::ranges::any_of(ramWheels, [](const Ref<SceneObject>& wheel) {
           Ref<WeaponPart> part = wheel->Get<WeaponPart>();
           return part && part->IsFrozen();
         });
}

// Both arguments are ignored. The motor is worked out anew from initialWheelMotor, so this also
// restores the speed that a pause has set to zero.
void Enemy_Demolisher::StartWeaponMoving(float, float) {
  // A stupid crew gets 85% of both values: a speed of 100 becomes 85.
  float zeal = WeaponIsStupid() ? 0.85f : 1;
  wheelMotor = {initialWheelMotor.speed * zeal, initialWheelMotor.strength * zeal};
  if (!isDestroyed) SoundsManager::PlayLoop(demolisherRolling, object.Id());
  for (const Ref<SceneObject>& wheel : ramWheels) wheel->Get<WheelJoint>()->SetEnabled(true);
  PowerWheels();
  Driver().SetAnimatorBoolParam("isRoll", true);
  isMoving = true;
  // Beyond the right edge of the view it comes on at 10 instead of 4, which shortens the wait
  // until it is seen.
  bool isInView = Hull().transform.Position().x < InfoGameplayController::instance->HorizontalExtendRight();
  for (const Ref<WeaponPart>& part : weaponParts)
    if (Body& body = *part->GetRigidbody(); body.Kind() == BodyKind::Dynamic)
      body.SetVelocity({isInView ? -4.0f : -10.0f, 0});
}

void Enemy_Demolisher::PowerWheels() {
  for (const Ref<SceneObject>& wheel : ramWheels) wheel->Get<WheelJoint>()->motor = wheelMotor;
}

// Kinematic bodies are stopped too, unlike in StartWeaponMoving, which pushes only dynamic ones.
void Enemy_Demolisher::HaltParts() {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (Body& body = *part->GetRigidbody(); body.Kind() != BodyKind::Static) body.Stop();
}

// Only the motor's speed is cleared. The bodies keep their momentum and the driver his rolling
// animation, which StopWeaponMoving ends as well.
void Enemy_Demolisher::PauseWeaponMoving() {
  wheelMotor.speed = 0;
  PowerWheels();
  isMoving = false;
  SoundsManager::StopSound(demolisherRolling, object.Id());
}

void Enemy_Demolisher::UnPauseWeaponMoving() {
  if (!isDestroyed) StartWeaponMoving(0, 1);
}

void Enemy_Demolisher::StopWeaponMoving() {
  PauseWeaponMoving();
  HaltParts();
  Driver().SetAnimatorBoolParam("isRoll", false);
}

void Enemy_Demolisher::FreezeMechanism() {
  if (isDestroyed) return;  // a wreck must fall
  if (goBackTween.IsPlaying()) {
    // Paused and not killed, so that the thaw can carry on from the same point.
    goBackTween.Pause();
    SoundsManager::StopSound("DemolisherRecharge");
  }
  if (isStingMovingTowards) launcherSpring->SetEnabled(false);
  launcherSpringLinerenderer->Get<Body>()->Stop();
  launcherHolder->GetRigidbody()->Stop();
  for (Body* body : {launcherStingRigidbody.Get(), launcher->Get<Body>().Get(), &Hull()}) {
    // Stopping comes first, because forces no longer slow a kinematic body that still has speed.
    body->Stop();
    body->SetKind(BodyKind::Kinematic);
  }
  isLauncherFreezed = true;
}

void Enemy_Demolisher::UnfreezeMechanism() {
  for (Body* body : {launcherStingRigidbody.Get(), launcher->Get<Body>().Get(), &Hull()})
    body->SetKind(BodyKind::Dynamic);
  HaltParts();
  // Freezing leaves both flags as they were, and they tell here which half of the stroke was
  // interrupted.
  if (isStingMovingTowards) launcherSpring->SetEnabled(true);
  if (isStingMovingBackwards) goBackTween.Play();
  isLauncherFreezed = false;
}

void Enemy_Demolisher::OnPartFrozen(WeaponPart& part) {
  // It asks about the sting, whichever part has just frozen, so frost on another part alone
  // doesn't stop the mechanism.
  if (launcherWeaponPart->IsFrozen()) FreezeMechanism();
  WeaponGeneric::OnPartFrozen(part);
}

void Enemy_Demolisher::OnPartUnFrozen(WeaponPart& part) {
  // Frost on the sting or on the driver is enough to hold the mechanism, so thawing one must not
  // release it while the other is still frozen.
  if (!launcherWeaponPart->IsFrozen() && !Driver().IsFrozen()) UnfreezeMechanism();
  WeaponGeneric::OnPartUnFrozen(part);
}

void Enemy_Demolisher::OnCharacterFrozen() {
  FreezeMechanism();
  StopWeaponMoving();
  WeaponGeneric::OnCharacterFrozen();
}

void Enemy_Demolisher::OnCharacterUnFrozen() {
  if (!launcherWeaponPart->IsFrozen()) UnfreezeMechanism();
  WeaponGeneric::OnCharacterUnFrozen();
}

void Enemy_Demolisher::PartDestroyed(bool isCritical) {
  // On its last wheel it leans on its hull, and does not hover.
  if (std::ranges::any_of(ramWheels, &IsLost)) LockRotation(false);
  if (isCritical) WeaponDestroyed();
}

void Enemy_Demolisher::LauncherDestroyed(SceneObject&) { Driver().CatapultDestroyed(true); }

void Enemy_Demolisher::CharacterKilled(Logic::Character::CharacterBase& character) {
  // Deaths reported after the wreck, or beyond the size of the crew, must not count. With a crew
  // of two, the first death leaves 1 and the second destroys the unit.
  if (isDestroyed || currentWeaponCharacters < 1) return;
  if (--currentWeaponCharacters == 0) WeaponDestroyed();
  character.ReleaseWeaponParts();
}

void Enemy_Demolisher::WeaponDestroyed() {
  // The flag is raised before anything else, so a second call, or a death reported during the
  // destruction, returns at once. It also keeps UnPauseWeaponMoving from starting the wheels
  // again.
  if (std::exchange(isDestroyed, true)) return;
  isCanMoving = false;
  launcherStingRigidbody->SetSimulated(false);
  WeaponGeneric::WeaponDestroyed();
  StopWeaponMoving();
}

void Enemy_Demolisher::EndGame(bool) {
  StopWeaponMoving();
  isCanMoving = false;
  attackCycle.Stop();
  launcherSting->Get<Collider>()->SetEnabled(false);
  // On a wreck this returns at once, so one that is still falling goes on falling.
  FreezeMechanism();
}
