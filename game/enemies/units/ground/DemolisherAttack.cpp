/*
 * Runs a demolisher's attack: an arm turns to a random angle, and a sting on a spring shoots out
 * from it and is drawn back. AttackCycle waits out the cooldown, lets TurnArm work by setting
 * isCanAttack, and starts Thrust once the arm is at its angle. The contact callbacks deal the
 * damage and end the thrust through SpendThrust, so that one thrust strikes once. The two
 * isStingMoving flags tie these together: Thrust, PullBack and SpendThrust change them, and the
 * cycle waits for both to clear.
 */
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/ground/Enemy_Demolisher.h"
#include "game/level/obstacles/ObstacleGeneric.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

// How a demolisher finds its goal and strikes it.

void Enemy_Demolisher::StingFoundGoal(Collider& other) {
  const SceneObject& met = other.object;
  bool isCrushable = met.HasTag(Tags::TowerPart) || met.HasTag(Tags::GroundDefence) || met.HasTag(Tags::ObstaclePart);
  // A shield displaces a goal already held; the rest are taken only while there is none.
  if (met.HasTag(Tags::TowerShieldSkill) || (isCrushable && !crushGoal)) crushGoal = other.transform;
}

void Enemy_Demolisher::StingLostGoal(Collider& other) {
  if (crushGoal.Get() == &other.transform) crushGoal = nullptr;
}

void Enemy_Demolisher::TurnArm() {
  if (AngleToRotate == noAngle) return ChooseAngle();
  if (IsArmAtAngle() || !isCanAttack || launcherWeaponPart->IsFrozen()) return;
  launcher->transform.SetLocalAngle(MoveTowardsAngle(launcher->transform.LocalAngle(), AngleToRotate, 0.75f));
}

// A defence is low. On one wheel the hull leans, and the arm with it: it would never reach some angles.
void Enemy_Demolisher::ChooseAngle() {
  bool isDefence = crushGoal && crushGoal->object.HasTag(Tags::GroundDefence);
  // With a maximum of 40, a defence draws from 20 to 40, and a hull leaning by 5 makes that 25 to
  // 45. DeltaAngle turns a lean given as 355 into -5.
  AngleToRotate = Random::Shared().Range(isDefence ? maxLauncherRotate / 2 : minLauncherRotate, maxLauncherRotate) +
                  DeltaAngle(0, Hull().transform.LocalAngle());
}

bool Enemy_Demolisher::IsArmAtAngle() const {
  // Measured the short way round, so 359 and 0 are 1 degree apart and count as there.
  return launcher && std::fabs(DeltaAngle(launcher->transform.LocalAngle(), AngleToRotate)) < 2;
}

bool Enemy_Demolisher::IsHeldUp() const {
  return launcherWeaponPart->IsFrozen() || Driver().IsFrozen() || Driver().IsPlayingForcedAnim();
}

void Enemy_Demolisher::SetSpring(float distance, float frequency) {
  launcherSpring->SetEnabled(true);
  launcherSpring->distance = distance;
  launcherSpring->frequency = frequency;
}

Routine Enemy_Demolisher::AttackCycle() {
  auto isHeldUp = [this] { return IsHeldUp(); };
  while (true) {
    co_await While(isHeldUp);
    co_await Seconds(AttackCooldown);
    // Thrust runs beside this loop and may outlast the cooldown, as frost or a forced animation
    // holds it up too.
    co_await While([this] { return isStingMovingTowards || isStingMovingBackwards; });
    launcherStingFixedJoint->SetEnabled(false);
    isCanAttack = true;
    co_await Until([this] { return IsArmAtAngle() && !IsHeldUp(); });
    co_await Seconds(0.2f);
    // Frost may have struck during the short pause, so it is asked again.
    co_await While(isHeldUp);
    if (!launcherSting->IsActive() || isDestroyed) co_return;
    StartRoutine(Thrust());
    // Holds the arm still until the next round.
    isCanAttack = false;
  }
}

Routine Enemy_Demolisher::Thrust() {
  auto isHeldUp = [this] { return IsHeldUp(); };
  isStingMovingTowards = true;
  isGaveDamage = false;  // it may have brushed against something since the last one
  SetSpring(StingTowardsDistance, StingTowardsFrequency);
  launcherStingRigidbody->WakeUp();
  // Too fast to be seen at its end: it counts as there once it has passed that.
  float end = stingStartPosition.x + stingStartPositionOffset - StingTowardsDistance + 0.1f;
  // The sting travels toward lower x: from 0, with no offset and a distance of 3, it counts as out
  // at -2.9. A hit ends the wait sooner, since SpendThrust sets isStingMovingBackwards.
  co_await Until([this, end] { return launcherSting->transform.LocalPosition().x <= end || isStingMovingBackwards; });
  co_await While(isHeldUp);
  if (isDestroyed) co_return;
  PullBack();
  co_await While([this] { return IsHeldUp() || isLauncherFreezed || goBackTween.IsPlaying(); });
  Driver().SetAnimatorBoolParam("isRoll", isMoving);
  isStingMovingBackwards = isGaveDamage = false;
  SetSpring(StingBackwardsDistance, StingBackwardsFrequency);
  // Sets all three coordinates, as the tween moved x alone.
  launcherSting->transform.SetLocalPosition(stingStartPosition);
  ChooseAngle();
}

void Enemy_Demolisher::PullBack() {
  isStingMovingTowards = false;
  isStingMovingBackwards = true;
  // Spring and speed go first, or they would pull against the tween.
  launcherSpring->SetEnabled(false);
  launcherStingRigidbody->Stop();
  goBackTween = MoveLocalXTo(launcherSting->transform, stingStartPosition.x, StingBackwardsDuration);
  SoundsManager::PlaySound("DemolisherRecharge");
  Driver().SetAnimatorBoolParam("isRoll", true);
}

void Enemy_Demolisher::SpendThrust() {
  isGaveDamage = true;
  // This also ends Thrust's wait. Outside a thrust, the contact just marks the damage as given,
  // and the next thrust clears that.
  if (std::exchange(isStingMovingTowards, false)) isStingMovingBackwards = true;
}

float Enemy_Demolisher::SimplifiedModifiedDamage() const {
  Ref<InitController> game = InitController::instance;
  return ModifiedDamage() * (game && game->IsLevelSimplified() ? game->SimplifiedDamageMultiplier() : 1);
}

void Enemy_Demolisher::StingStack(const Contact& contact) {
  if (isGaveDamage || !contact.other) return;
  // Spent before the tags are looked at: a thrust into something solid is used up whether or not
  // it does harm.
  SpendThrust();
  const SceneObject& met = contact.other->object;
  if (met.HasTag(Tags::TowerPart)) {
    if (!isDestroyed && !contact.points.empty()) StrikeTower(met, contact.points.front().place);
  } else if (met.HasTag(Tags::TowerWeapon)) {
    if (auto part = met.Get<Logic::Towers::TowerWeaponPart>())
      part->HitOutside(SimplifiedModifiedDamage(), false, object);
  } else if (met.HasTag(Tags::GroundDefence)) {
    if (auto defence = met.GetAbove<Logic::Defence::GroundDefenceBase>())
      defence->DefenceHitted(SimplifiedModifiedDamage());
  } else if (met.HasTag(Tags::ObstaclePart)) {
    // One touch is enough for the whole obstacle: every part below it is hit, not just the one
    // met.
    if (auto obstacle = met.GetAbove<Logic::Additional::Obstacle::ObstacleGeneric>())
      for (const auto& part : obstacle->GetAllBelow<Logic::Additional::Obstacle::ObstaclePart>()) part->PartHit(99999);
  }
  SoundsManager::PlaySound("DemolisherHit");
}

void Enemy_Demolisher::StrikeTower(const SceneObject& met, Vector2 point) {
  Ref<Transform> eye = Camera::Main()->transform;
  // The end step captures the transform and a copy of the level rotation, not the demolisher,
  // which may be gone by then. It eases out whatever tilt the shake left.
  ShakeRotation(eye, stren, 0.5f, {.jolts = vibr, .randomness = randomn}).OnEnd([eye, level = mainCameraRotation] {
    RotateTo(eye, level, 0.5f);
  });
  if (auto tower = met.GetAbove<Logic::Towers::Tower>())
    tower->RadiusDamage(point, SimplifiedModifiedDamage(), RadiusMultiplier, 1000, false);
  EffectManager::PlayEffect(EffectManager::EffectsType::DemolisherHit, point, 1.5f);
}

void Enemy_Demolisher::StingStackTrigger(Collider& other) {
  // Triggers that are not a shield leave the thrust unspent.
  if (isGaveDamage || !other.object.HasTag(Tags::TowerShieldSkill)) return;
  if (auto shield = other.Get<Logic::Shield::EnergeticTowerShield>()) {
    shield->ShieldHit(ModifiedDamage());
    shield->ShieldReact();
  }
  SpendThrust();
}
