#pragma once
#include "runtime/object/SceneObject.h"

// For a unit whose frozen shield is not to be fitted to its capsule.
struct CustomShieldSettings {
  Ref<Transform> transformShield;  // its middle
  float sizeShield = 0;            // its scale, unless 0
  RECORD(transformShield, sizeShield)
};
