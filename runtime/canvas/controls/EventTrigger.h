#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/object/Event.h"

// For what counts while it is held, such as a pedal: tells when a finger comes down on the element and when it goes.
class EventTrigger : public Component, public IPressable {
 public:
  FIELDS(EventTrigger, Component)

  Event<const Finger&> pressed, released;

  void OnPress(const Finger& finger) override { pressed(finger); }
  void OnRelease(const Finger& finger) override { released(finger); }
};
