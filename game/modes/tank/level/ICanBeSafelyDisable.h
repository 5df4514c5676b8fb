#pragma once
#include "runtime/object/Type.h"

// A boss that has something to tidy up before it is taken out of a level alive.
class ICanBeSafelyDisable {
 public:
  virtual ~ICanBeSafelyDisable() = default;
  virtual void DisableSafely() = 0;
};
INTERFACE(ICanBeSafelyDisable)
