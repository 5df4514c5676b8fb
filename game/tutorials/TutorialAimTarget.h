#pragma once
#include "runtime/object/SceneObject.h"

// Stands beside the player's launcher. While a lesson gives it a test, the dots are green or red by that.
// Least form: the test and the place.
class TutorialAimTarget : public Component {
 public:
  Ref<Transform> aimPosition;
  FIELDS(TutorialAimTarget, Component, aimPosition)

  std::function<bool(Vector2 shootVector)> Checking;
};
