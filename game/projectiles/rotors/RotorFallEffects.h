#pragma once
#include "runtime/object/Component.h"

// Flings a rotor off, whirling, when it appears among the debris.
class RotorFallEffects : public Component {
 public:
  float RotationalSpeed = 5000;
  float MovingSpeed = 100;
  FIELDS(RotorFallEffects, Component, RotationalSpeed, MovingSpeed)

  void OnEnabled() override;
};
