#pragma once
#include "runtime/object/Type.h"

class ExtraValuesCollection;

// Something whose shots others can make stronger or weaker.
class IHasDamageMultipliers {
 public:
  virtual ~IHasDamageMultipliers() = default;
  virtual ExtraValuesCollection* DamageMultipliers() = 0;  // none when its damage is not to be changed
};
INTERFACE(IHasDamageMultipliers)
