#pragma once
#include "runtime/object/SceneObject.h"

// Least form: knows the point of the tank that the camera follows.
class TankModeTankMover : public Component {
 public:
  Ref<Transform> positionProvider;
  FIELDS(TankModeTankMover, Component, positionProvider)

  Ref<Transform> PositionProvider() const { return positionProvider; }
};
