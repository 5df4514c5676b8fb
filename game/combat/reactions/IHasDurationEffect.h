#pragma once
#include "runtime/object/Type.h"

// A status effect that lasts for some seconds.
class IHasDurationEffect {
 public:
  virtual ~IHasDurationEffect() = default;
  virtual void SetDuration(float duration) = 0;
};
INTERFACE(IHasDurationEffect)
