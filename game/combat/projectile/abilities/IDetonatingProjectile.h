#pragma once
#include "runtime/object/Type.h"

namespace Logic::Projectile {

// A projectile that others can set off.
class IDetonatingProjectile {
 public:
  virtual ~IDetonatingProjectile() = default;
  virtual void DetonateProjectile() = 0;
};
INTERFACE(IDetonatingProjectile)

}  // namespace Logic::Projectile
