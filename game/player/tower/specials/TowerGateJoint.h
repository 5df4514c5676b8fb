#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

// Holds a gate still once it has swung to either end.
class TowerGateJoint : public Component {
 public:
  std::vector<Ref<Body>> gateParts;
  FIELDS(TowerGateJoint, Component, gateParts)

  void OnPhysicsStep() override {
    Ref<HingeJoint> hinge = Get<HingeJoint>();
    LimitState state = hinge->AtLimit();
    if (std::exchange(lastLimitState, state) == state || state == LimitState::Free) return;
    hinge->motor = {0, 1000000};
    for (const Ref<Body>& part : gateParts) part->Stop();
  }

 private:
  LimitState lastLimitState = LimitState::Free;
};
