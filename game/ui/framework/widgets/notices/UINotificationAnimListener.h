#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

// Turns the end of its object's animation into an event.
class UINotificationAnimListener : public Component {
  FIELDS(UINotificationAnimListener, Component)

 public:
  Event<> onAnimationEnded;

  void OnAnimationEnded() { onAnimationEnded(); }
  OPERATIONS(Component, OnAnimationEnded)
};
