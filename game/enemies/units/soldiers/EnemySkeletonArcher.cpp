/*
 * Replaces the base's walk to the tower by pacing between two limits. Spawning sets the limits and
 * a first target; Moving draws a new target whenever the present one is reached, and obstacles
 * send him to the far limit. HeadFor sets target, direction and the sign of the speed together, so
 * they must not be changed apart.
 */
#include "game/enemies/units/soldiers/EnemySkeletonArcher.h"

#include "game/characters/CharacterBase.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/units/soldiers/Detectors.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

void EnemySkeletonArcher::SpawnWeapon() {
  EnemySkeleton::SpawnWeapon();
  rigidbody2D = Get<Body>();
  isFrozen = false;
  minAvailableRange = InfoGameplayController::instance->HorizontalExtendLeft() + 20;
  CallAfter(0.1f, Clock::Real, this, [this] {  // he has his place by then
    movePosition = Warrior().transform.Position().x;
    // With the screen's left edge at -30 the lower limit is -10. Placed at 12 he gets an upper
    // limit of 9; placed at -9 he gets -10, as the upper limit may not fall below the lower.
    maxAvailableRange = std::max(movePosition - 3, minAvailableRange);
    isMovingLeft = false;
    HeadFor(DrawTarget());
  });
}

bool EnemySkeletonArcher::IsDestroyed() const {
  return isDestroyed || (!weaponCharacters.empty() && Warrior().IsKilled());
}

void EnemySkeletonArcher::Jump() {
  // Layer 1 is faded out for the leap, and RunToTower brings it back on landing.
  Clips().SetWeight(1, 0);
  EnemySkeleton::Jump();
}

void EnemySkeletonArcher::RunToTower() {
  EnemySkeleton::RunToTower();
  Clips().SetWeight(1, 1);
}

void EnemySkeletonArcher::Moving() {
  if (!IsWalking()) return;
  SetMovingSpeed(speedWalking);
  float x = Warrior().transform.Position().x;
  if (isMovingLeft ? x <= movePosition : x >= movePosition) HeadFor(DrawTarget());
}

// One that makes him turn round, if there is room for that.
float EnemySkeletonArcher::DrawTarget() const {
  float x = transform.Position().x, target = x;
  // The draws are bounded, so a place without room cannot hang the game; the last draw then
  // stands.
  for (int draw = 0; draw <= 100; draw++) {
    target = Random::Shared().Range(x, isMovingLeft ? maxAvailableRange : minAvailableRange);
    if (isMovingLeft ? target >= movePosition : target <= movePosition) break;
  }
  return target;
}

void EnemySkeletonArcher::HeadFor(float target) {
  // The new target is compared with the old one, not with his place. Going from -4 to 3 clears
  // isMovingLeft and turns a speed of 1 into -1, for positive speed means left.
  isMovingLeft = target <= std::exchange(movePosition, target);
  speedWalking = std::fabs(speedWalking) * (isMovingLeft ? 1.0f : -1.0f);
}

void EnemySkeletonArcher::OnDetectGroundDefence(Logic::Part::GroundDefencePart& part) {
  if (!IsWalkedOver(part)) OnStayGroundDefence(part);
}

void EnemySkeletonArcher::OnStayGroundDefence(Logic::Part::GroundDefencePart& part) { TurnBackFrom(part); }

// The door of a tower's bay stands in his way. If he hacked at it, he would stay there for good and harm nobody.
void EnemySkeletonArcher::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  bool isTower = other.object.HasTag(Tags::TowerPart) || other.object.HasTag(Tags::TowerWeapon);
  if (isTower && !Detectors::IsAtFeet(child)) return TurnBackFrom(other);
  EnemySkeleton::OnDetectChildTrigger2D(child, other);
}

void EnemySkeletonArcher::TurnBackFrom(const Component& obstacle) {
  bool isOnHisLeft = obstacle.transform.Position().x < Warrior().transform.Position().x;
  // He turns only if he is heading towards the obstacle; otherwise repeated contacts would send
  // him back into it.
  if (isOnHisLeft == (speedWalking > 0)) HeadFor(isOnHisLeft ? maxAvailableRange : minAvailableRange);
}
