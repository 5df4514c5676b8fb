#pragma once
#include "game/core/alignment/ITagIk.h"
#include "runtime/object/SceneObject.h"

namespace Utils::Ik {

// Turns its object by something that it reads from a target: a gear by the way that its cart has come, say.
class RotateAs : public Component, public ITagIk {
 public:
  INNER_ENUM(RotationType, SameAsTarget, ByTargetWorldX, ByTargetWorldY, ByDistance, ByDeltaPath)

  Ref<Transform> targetRotation;
  RotationType type = RotationType::SameAsTarget;
  float influence = 1;
  FIELDS(RotateAs, Component, targetRotation, type, influence)

  void OnCreated() override;
  void OnFrame() override;

 private:
  float ReadQuantity();

  float initialZRotation = 0;
  Vector2 previousPosition;
};

}  // namespace Utils::Ik
