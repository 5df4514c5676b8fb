#pragma once
#include "runtime/math/Vector.h"

// Where a camera stands, and half the height that it shows.
struct CameraState {
  Vector3 position;
  float size = 5;
};
