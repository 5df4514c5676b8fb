#pragma once
#include "runtime/object/Type.h"

// A unit whose stickman has no hand free when the player has lost: he rides a bird, or runs with a bomb.
class INeverCheers {
 public:
  virtual ~INeverCheers() = default;
};
INTERFACE(INeverCheers)
