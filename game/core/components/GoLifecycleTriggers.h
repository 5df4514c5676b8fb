#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

// Tells code elsewhere when its object is switched on and off.
class GoLifecycleTriggers : public Component {
 public:
  FIELDS(GoLifecycleTriggers, Component)

  Event<> Enabled;
  Event<> Disabled;

  void OnEnabled() override { Enabled(); }
  void OnDisabled() override { Disabled(); }
};
