#pragma once
#include <array>

#include "runtime/object/SceneObject.h"

class Body;

// Dots along the flight that a shot would take, smaller and smaller.
class AimingDots {
 public:
  void Generate(Ref<Transform> holder);
  // The spacing is in eighths of a physics step.
  void Show(const Body& projectile, Vector2 impulse, int spacing);
  void Hide();

 private:
  std::array<Ref<SceneObject>, 8> dots;
};
