#pragma once
#include "runtime/object/Type.h"

// A unit that is at times a hologram, which nothing touches.
class IGhostEnemy {
 public:
  virtual ~IGhostEnemy() = default;

  virtual bool IsInGhostState() const = 0;
};
INTERFACE(IGhostEnemy)
