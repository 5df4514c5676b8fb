#pragma once
#include "runtime/object/Type.h"

namespace Logic::Projectile {

// A sticking projectile that wants to hear of a part too hard for it.
class IStuckProjectileFailedCallback {
 public:
  virtual ~IStuckProjectileFailedCallback() = default;
  virtual void OnStuckFailed() = 0;
};
INTERFACE(IStuckProjectileFailedCallback)

}  // namespace Logic::Projectile
