#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

// The ground of a unit. It floats in from beyond the right edge of the view, rocks under hits, falls when its unit is
// lost, and bursts on the ground.
class FloatingIsland : public Component {
  FIELDS(FloatingIsland, Component)

 public:
  // Told by its unit.
  void Rock(float hitForce);
  void Fall();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnContactEnter(const Contact& contact) override;

 private:
  void Hover();

  Tween flight, rocking;
};
