#pragma once
#include "game/core/alignment/ITagIk.h"
#include "runtime/object/SceneObject.h"

namespace Utils::Ik {

// Turns its object's top towards a target.
class LookAt : public Component, public ITagIk {
 public:
  Ref<Transform> lookTarget;
  float angleAdjustment = 0;
  float influence = 1;
  bool signedAngle = true;  // without it, left and right are the same
  FIELDS(LookAt, Component, lookTarget, angleAdjustment, influence, signedAngle)

  void OnCreated() override { cahcedLocalRotation = transform.Angles(); }

  void OnFrame() override {
    if (!lookTarget) return;
    Vector2 way = lookTarget->Position() - transform.Position();
    float angle = way == Vector2{} ? 0 : std::fabs(SignedAngle({0, 1}, way));
    if (signedAngle && way.x > 0) angle = -angle;
    transform.SetAngles({cahcedLocalRotation.x, cahcedLocalRotation.y, (angle + angleAdjustment) * influence});
  }

 private:
  Vector3 cahcedLocalRotation;
};

}  // namespace Utils::Ik
