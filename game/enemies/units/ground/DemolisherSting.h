#pragma once
#include "game/enemies/units/ground/Enemy_Demolisher.h"

// Tells a demolisher what its sting has struck.
class DemolisherSting : public Component {
 public:
  Ref<Enemy_Demolisher> Controller;
  FIELDS(DemolisherSting, Component, Controller)

  void OnContactEnter(const Contact& contact) override { Controller->StingStack(contact); }
  void OnTriggerEnter(Collider& other) override { Controller->StingStackTrigger(other); }
};
