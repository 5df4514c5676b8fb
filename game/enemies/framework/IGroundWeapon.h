#pragma once
#include "runtime/object/Type.h"

// Least form: marks a unit that drives on the ground.
class IGroundWeapon {
 public:
  virtual ~IGroundWeapon() = default;
};
INTERFACE(IGroundWeapon)
