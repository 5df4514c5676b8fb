#pragma once
#include "runtime/object/Type.h"

class ExtraValuesCollection;

// Something whose pauses between shots others can make shorter or longer.
class IHasCooldownMultipliers {
 public:
  virtual ~IHasCooldownMultipliers() = default;
  virtual ExtraValuesCollection* CooldownMultipliers() = 0;
};
INTERFACE(IHasCooldownMultipliers)
