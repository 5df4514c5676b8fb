#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

// A short way out and back along one axis, as a barrel makes it when it fires.
class RoloutPunch : public Component {
 public:
  INNER_ENUM(Direction, LocalX, LocalY)

  float strength = 1;
  float duration = 0.2f;
  Ref<Transform> target;  // none: its own object
  Direction direction = Direction::LocalY;
  FIELDS(RoloutPunch, Component, strength, duration, target, direction)

  // Begins at the start, also while one is under way.
  void Punch();
  OPERATIONS(Component, Punch)

  void OnCreated() override;

 private:
  Tween Stroke(float from, float to) const;

  Tween punchTween;
  Vector3 startLocalPosition;
};
