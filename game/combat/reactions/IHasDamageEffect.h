#pragma once
#include "runtime/object/Type.h"

// A status effect that hurts over time.
class IHasDamageEffect {
 public:
  virtual ~IHasDamageEffect() = default;
  virtual void SetDamagePerSecond(float damage) = 0;
  virtual float GetDamagePerSecond() const = 0;
};
INTERFACE(IHasDamageEffect)
