/*
 * Steers a body through a row of points by setting its spin and velocity at each physics step,
 * while the frame step builds up the speed. GenerateRandomPath or SetFollowPath lays the row, and
 * SetFinalTarget adds the end and starts the clock. Until there is a final target, the body is
 * left alone.
 */
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/Log.h"
#include "runtime/math/Random.h"

namespace Logic::Projectile {

void TrajectoryByPointsFly::OnCreated() {
  controlProjectile = Get<BaseProjectile>();
  rb = Get<Body>();
  Init();
}

void TrajectoryByPointsFly::Init() {
  ResetData();
  IsRandomPathEnabled = maxRandomPathPoins != 0;
}

// Only the progress is cleared. The points and the final target stay until a setter replaces them.
void TrajectoryByPointsFly::ResetData() {
  currentTargetIndex = 0;
  isGoToMainTarget = false;
}

// The next flight begins from rest, too.
void TrajectoryByPointsFly::OnDisabled() {
  ResetData();
  CurrentMoveSpeed = 0;
}

void TrajectoryByPointsFly::GenerateRandomPath() {
  constexpr float edgeMargin = 6;
  int totalPathPoints = Random::Shared().Range(minRandomPathPoins, maxRandomPathPoins);
  followPathTargets.clear();
  if (totalPathPoints < 1 || !IsRandomPathEnabled) return;

  Vector2 heading = Vector2(transform.Up()).Rotated(firstPointDirectionAdjustment);
  Vector2 first = Vector2(transform.Position()) + heading * firstPointOffset;
  AddPoint(first);
  InfoGameplayController& level = *InfoGameplayController::instance;
  // The first point counts towards the total, so 6 means that one and five random ones. Only x is
  // clamped: in a level from -40 to 40, a point at -50 moves to -34.
  for (int i = 1; i < totalPathPoints; i++) {
    Vector2 point = first + Random::Shared().InsideUnitCircle() * sphereRadius;
    point.x = std::min(std::max(point.x, level.HorizontalExtendLeft() + edgeMargin),
                       level.HorizontalExtendRight() - edgeMargin);
    AddPoint(point);
  }
  SteerAtFirstPoint();
}

void TrajectoryByPointsFly::SetFollowPath(std::vector<Vector2> path) {
  // A given row needs the flag as well, or Launch would skip it and head straight for the final
  // target.
  IsRandomPathEnabled = true;
  followPathTargets = std::move(path);
  SteerAtFirstPoint();
}

void TrajectoryByPointsFly::SetFinalTarget(Vector2 target) {
  // Listeners are told before Launch reads the flag, so they can still lay a path in answer.
  TargetSetted(target);
  finalTargetPosition = target;
  Launch();
}

void TrajectoryByPointsFly::Launch() {
  time = 0;
  if (!IsRandomPathEnabled) SteerAtFinalTarget();
}

void TrajectoryByPointsFly::SteerAtFirstPoint() {
  if (followPathTargets.empty()) return Log::Error("Missile has no path targets");
  currentTargetIndex = 0;
  currentTargetPosition = followPathTargets.front();
}

void TrajectoryByPointsFly::SteerAtNextPoint() {
  // An index equal to the size means that the row is used up and only the final target is left.
  currentTargetIndex = std::min(currentTargetIndex + 1, followPathTargets.size());
  if (currentTargetIndex == followPathTargets.size()) return SteerAtFinalTarget();
  currentTargetPosition = followPathTargets[currentTargetIndex];
}

void TrajectoryByPointsFly::SteerAtFinalTarget() {
  if (finalTargetPosition == Vector2{}) return Log::Error("Final target not setted");
  isGoToMainTarget = true;
  currentTargetPosition = finalTargetPosition;
}

void TrajectoryByPointsFly::OnFrame() {
  if (!controlProjectile->IsCanDetonate || CurrentMoveSpeed >= maxMoveSpeed) return;
  // With a lerpFactor of 0.5 and a top speed of 10, one second gives 5 and two give 10.
  time += lerpFactor * Time::frame;
  CurrentMoveSpeed = maxMoveSpeed * std::clamp(time, 0.0f, 1.0f);
}

void TrajectoryByPointsFly::OnPhysicsStep() {
  constexpr float reach = 3;
  if (!controlProjectile->IsCanDetonate || finalTargetPosition == Vector2{} || rb->Kind() == BodyKind::Static) return;
  Vector2 way = (currentTargetPosition - rb->Position()).Normalized(), tail = transform.Right();
  // The cross product is the sine of the angle off course. With the tail at (-1, 0) and the point
  // straight up at (0, 1) it is 1, a full turn to the left; dead ahead it is 0.
  rb->SetSpin(rotationSpeed * (way.x * tail.y - way.y * tail.x));
  rb->SetVelocity(-tail * CurrentMoveSpeed);

  if ((currentTargetPosition - Vector2(transform.Position())).Length() > reach) return;
  if (isGoToMainTarget)
    ArriveAtFinalPosition();
  else
    SteerAtNextPoint();
}

}  // namespace Logic::Projectile
