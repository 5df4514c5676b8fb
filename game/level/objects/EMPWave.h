#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class CircleCollider;

namespace Logic::Additional {

// A ring that spreads over the field and puts out the shields of both sides. It hurts nothing.
class EMPWave : public Component {
 public:
  static constexpr int maxColliderRadius = 75;

  Curve growthCurve = Curve::Line(0, 1);
  float triggerIncreaseTime = 1.5f;
  FIELDS(EMPWave, Component, growthCurve, triggerIncreaseTime)

  void Initialize();
  void Activate();

  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<CircleCollider> triggerCollider2D;
  Tween growth;
};

}  // namespace Logic::Additional
