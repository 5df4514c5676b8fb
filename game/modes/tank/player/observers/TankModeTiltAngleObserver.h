#pragma once
#include "runtime/object/Component.h"

// Least form: its unit survives any tilt.
class TankModeTiltAngleObserver : public Component {
 public:
  FIELDS(TankModeTiltAngleObserver, Component)

  void Initialize() {}
};
