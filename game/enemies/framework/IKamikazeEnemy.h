#pragma once
#include "runtime/object/Type.h"

// Marks a unit that is its own projectile.
class IKamikazeEnemy {
 public:
  virtual ~IKamikazeEnemy() = default;
};
INTERFACE(IKamikazeEnemy)
