#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

namespace Logic::Projectile {

// A projectile that tells of its explosion.
class IDetonatingProjectileEvents {
 public:
  virtual ~IDetonatingProjectileEvents() = default;
  Event<> Exploded;
};
INTERFACE(IDetonatingProjectileEvents)

}  // namespace Logic::Projectile
