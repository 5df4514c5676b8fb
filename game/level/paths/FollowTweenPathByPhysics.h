#pragma once
#include "game/level/paths/IFollowTweenPathBase.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Tween.h"

namespace Logic::Additional {

// Carries a body along a curve without taking it out of physics: a tween moves an unseen object, and the body follows.
//   follower->SetPath(points).SetSpeed(35).SetFollowRotation(0).StartMoving(body, 1);
class FollowTweenPathByPhysics : public Component {
  FIELDS(FollowTweenPathByPhysics, Component)

 public:
  FollowTweenPathByPhysics& SetPath(std::vector<Vector3> path);
  FollowTweenPathByPhysics& SetDuration(float duration);
  FollowTweenPathByPhysics& SetSpeed(float speed);  // after the path
  FollowTweenPathByPhysics& SetFollowRotation(float offset);
  FollowTweenPathByPhysics& SetBodyType(BodyKind kind);
  void SetBaseController(Ref<IFollowTweenPathBase> controller);

  // The run begins a moment later, so this gives the tween of the run before.
  Tween StartMoving(Ref<Body> body, float defaultTimescale);
  void PauseMoving() { isMoving = false; }
  void StopMoving();
  bool IsMoving() const { return isMoving; }
  void DestroyObject() { Destroy(Ref<SceneObject>(object)); }

  void OnPhysicsStep() override;
  void OnDestroyed() override;

 private:
  static constexpr float notTurned = -1;

  const char* WhatIsMissing(Ref<Body> body) const;
  void Run(float timeScale);
  void Arrive();

  Ref<IFollowTweenPathBase> baseController;
  Tween delayedStart, movingTween;
  Ref<SceneObject> movingPathObject;
  Ref<Body> objectForMove;
  std::vector<Vector3> movingPath;
  float movingDuration = 0;
  float movingRotationOffset = notTurned;
  bool isMoving = false;
  BodyKind bodyType = BodyKind::Dynamic;
};

}  // namespace Logic::Additional
