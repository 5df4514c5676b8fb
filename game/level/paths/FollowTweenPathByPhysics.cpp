/*
 * Moves an unseen guide object along a path by tween and makes a physics body follow it. SetPath
 * comes before SetSpeed; the path, a duration and SetBaseController come before StartMoving.
 * StartMoving puts the guide on the first point and schedules Run, Run starts the tween,
 * OnPhysicsStep draws the body after the guide, and Arrive tells the controller of the end.
 */
#include "game/level/paths/FollowTweenPathByPhysics.h"

#include "game/core/math/Polyline.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"

namespace Logic::Additional {

FollowTweenPathByPhysics& FollowTweenPathByPhysics::SetPath(std::vector<Vector3> path) {
  movingPath = std::move(path);
  return *this;
}

FollowTweenPathByPhysics& FollowTweenPathByPhysics::SetDuration(float duration) {
  movingDuration = duration;
  return *this;
}

FollowTweenPathByPhysics& FollowTweenPathByPhysics::SetSpeed(float speed) {
  if (movingPath.size() < 2) {
    Log::Error("You need set path before set speed");
    return *this;
  }
  // A length of 70 at speed 35 gives 2 seconds. Only the duration is kept, so a path set later
  // doesn't change it.
  return SetDuration(PolylineLength(movingPath) / speed);
}

FollowTweenPathByPhysics& FollowTweenPathByPhysics::SetFollowRotation(float offset) {
  // An offset of exactly -1 equals notTurned and leaves the body's angle alone.
  movingRotationOffset = offset;
  return *this;
}

FollowTweenPathByPhysics& FollowTweenPathByPhysics::SetBodyType(BodyKind kind) {
  bodyType = kind;
  return *this;
}

void FollowTweenPathByPhysics::SetBaseController(Ref<IFollowTweenPathBase> controller) {
  baseController = controller;
  if (!movingPathObject) movingPathObject = Copy(*Content::LoadTemplate("Enemy/Common/PhysicsPathObject"));
  if (InfoGameplayController::instance)
    movingPathObject->transform.SetParent(InfoGameplayController::instance->transform);
  movingPathObject->SetName("Path object for " + controller->GetContainer()->Name());
}

const char* FollowTweenPathByPhysics::WhatIsMissing(Ref<Body> body) const {
  if (movingPath.size() < 2) return "Moving path array is empty or have less than 2 points";
  if (movingDuration <= 0) return "Moving duration and speed didn't set";
  if (!baseController) return "Base controller not set";
  if (!body) return "Physics object for move not found!";
  if (!movingPathObject) return "Moving path object not found (You not set baseController)";
  return nullptr;
}

Tween FollowTweenPathByPhysics::StartMoving(Ref<Body> body, float defaultTimescale) {
  if (const char* missing = WhatIsMissing(body)) {
    Log::Error(missing);
    return {};
  }
  objectForMove = body;
  movingPathObject->transform.SetPosition(movingPath.front());
  baseController->GetContainer()->transform.SetPosition(movingPath.front());
  body->SetKind(BodyKind::Kinematic);
  // A start that is still waiting is dropped, so two quick calls lead to one Run.
  delayedStart.Kill();
  delayedStart = CallAfter(0.01f, Clock::Game, this, [this, defaultTimescale] { Run(defaultTimescale); });
  isMoving = true;
  return movingTween;
}

void FollowTweenPathByPhysics::Run(float timeScale) {
  objectForMove->SetKind(bodyType);
  movingTween.Kill();
  // The guide already stands on the first point, so the tween gets only the rest.
  std::vector<Vector3> ahead(movingPath.begin() + 1, movingPath.end());
  movingTween = MoveAlong(movingPathObject->transform, PathShape::Smooth, std::move(ahead), movingDuration)
                    .Ease(Ease::Linear)
                    .FaceAlong()
                    .TimeScale(timeScale)
                    .Owner(this)
                    .OnEnd([this] { Arrive(); });
}

void FollowTweenPathByPhysics::Arrive() {
  if (objectForMove->Kind() != BodyKind::Static) {
    objectForMove->transform.SetPosition(movingPathObject->transform.Position());
    objectForMove->Stop();
  }
  // Cleared before the callback, because the controller may start a new run in it, which sets
  // isMoving again.
  isMoving = false;
  baseController->OnTweenPathCompleted();
}

void FollowTweenPathByPhysics::StopMoving() {
  isMoving = false;
  delayedStart.Kill();
  std::exchange(movingTween, {}).Kill();
}

void FollowTweenPathByPhysics::OnPhysicsStep() {
  if (!isMoving || !movingTween.IsPlaying() || objectForMove->Kind() == BodyKind::Static) return;
  const Transform& guide = movingPathObject->transform;
  if (guide.Position().Length() <= 0.001f) return;
  if (movingRotationOffset != notTurned) {
    float angle = objectForMove->Angle();
    // The remainder is the shorter way round: from 350 to 10 degrees it gives 20, not -340. With a
    // step of 0.02 a fifth of that is turned, to 354; the clamp keeps a long step from
    // overshooting.
    float missing = std::remainder(guide.LocalAngle() + movingRotationOffset - angle, 360.0f);
    objectForMove->TurnTo(angle + missing * std::clamp(Time::step * 10, 0.0f, 1.0f));
  }
  objectForMove->MoveTo(guide.Position());
}

void FollowTweenPathByPhysics::OnDestroyed() {
  StopMoving();
  // The guide isn't made a child of this object, so it has to be destroyed separately.
  if (movingPathObject) Destroy(movingPathObject);
}

}  // namespace Logic::Additional
