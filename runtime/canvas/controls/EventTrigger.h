#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/BoundCall.h"

// For what counts while it is held, such as a pedal: tells when a finger comes down on the element and when it goes.
class EventTrigger : public Component, public IPressable {
 public:
  std::vector<BoundCall> onPress, onRelease;  // bound in content; they come first
  FIELDS(EventTrigger, Component, onPress, onRelease)

  Event<const Finger&> pressed, released;

  void OnPress(const Finger& finger) override {
    BoundCall::CallAll(onPress, *this);
    pressed(finger);
  }
  void OnRelease(const Finger& finger) override {
    BoundCall::CallAll(onRelease, *this);
    released(finger);
  }
};
