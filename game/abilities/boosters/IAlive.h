#pragma once
#include "runtime/object/Type.h"

// What a booster can heal, or bring back. The percentage is a share of its full health, from 0 to 1.
class IAlive {
 public:
  virtual ~IAlive() = default;
  virtual bool IsKilled() const = 0;
  virtual void Heal(float percentage) = 0;
};
INTERFACE(IAlive)
