#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

// Tells code elsewhere what enters its object's trigger.
class TriggerEnter2DEvent : public Component {
 public:
  FIELDS(TriggerEnter2DEvent, Component)

  Event<TriggerEnter2DEvent&, Collider&> TriggerEnter;

  void OnTriggerEnter(Collider& other) override { TriggerEnter(*this, other); }
};
