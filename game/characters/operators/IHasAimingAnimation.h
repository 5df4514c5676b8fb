#pragma once
#include "runtime/object/Type.h"

// A stickman whose pose follows a launcher, and who must know how far that can turn.
class IHasAimingAnimation {
 public:
  virtual ~IHasAimingAnimation() = default;
  virtual void SetAimingAngles(float min, float max) = 0;
};
INTERFACE(IHasAimingAnimation)
