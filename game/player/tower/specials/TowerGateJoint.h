#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

// Holds a gate still once it has swung to either end. One that is then pushed open by force swings back.
class TowerGateJoint : public Component {
 public:
  std::vector<Ref<Body>> gateParts;
  FIELDS(TowerGateJoint, Component, gateParts)

  void OnPhysicsStep() override {
    Ref<HingeJoint> hinge = Get<HingeJoint>();
    LimitState state = hinge->AtLimit();
    if (std::exchange(lastLimitState, state) == state) return;
    bool isHeld = hinge->motor.speed == 0;
    if (state == LimitState::Free) {
      if (isHeld) hinge->motor = swing;
      return;
    }
    // What leans on it may press it back to the end that it is just leaving: it must not stay there.
    if (!isHeld && (state == LimitState::Upper) != (hinge->motor.speed > 0)) return;
    if (!isHeld) swing = hinge->motor;
    hinge->motor = {0, 1000000};
    for (const Ref<Body>& part : gateParts) part->Stop();
  }

 private:
  LimitState lastLimitState = LimitState::Free;
  JointMotor swing;  // which has brought it to its end
};
