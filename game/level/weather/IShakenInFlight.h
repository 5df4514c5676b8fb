#pragma once
#include "runtime/object/Type.h"

// A unit that counts as a flier, and is hurt by an earthquake all the same.
class IShakenInFlight {
 public:
  virtual ~IShakenInFlight() = default;
};
INTERFACE(IShakenInFlight)
