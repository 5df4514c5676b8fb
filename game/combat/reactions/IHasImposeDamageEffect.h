#pragma once
#include "runtime/object/Type.h"

// A status effect that hurts at once as it begins.
class IHasImposeDamageEffect {
 public:
  virtual ~IHasImposeDamageEffect() = default;
  virtual float ImposeDamage() const = 0;
  virtual void SetImposeDamage(float damage) = 0;
};
INTERFACE(IHasImposeDamageEffect)
