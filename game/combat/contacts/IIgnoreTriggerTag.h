#pragma once
#include "runtime/object/Type.h"

// A block of an obstacle that is hurt by what bumps into it, not by what only reaches into it.
class IIgnoreTriggerTag {
 public:
  virtual ~IIgnoreTriggerTag() = default;
};
INTERFACE(IIgnoreTriggerTag)
