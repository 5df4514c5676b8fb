#pragma once
#include "game/core/values/RangedFloat.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Body;

// A board that swings up about its lower end.
class Ramp : public Component {
 public:
  Ref<Body> ramp;
  RangedFloat limits;  // its angles: lowered, raised
  float rotationDuration = 0.5f;
  FIELDS(Ramp, Component, ramp, limits, rotationDuration)

  void MoveUp(std::function<void()> onCompleted = {});
  void MoveDown(std::function<void()> onCompleted = {});

  void OnCreated() override;
  void OnDestroyed() override { rotator.Kill(); }

 private:
  void TurnTo(float angle, std::function<void()> onCompleted);

  Tween rotator;
};
