#pragma once
#include "runtime/object/Type.h"

namespace Logic::Projectile {

// A projectile that others can shoot to bits.
class IProjectileWithHealth {
 public:
  virtual ~IProjectileWithHealth() = default;
  virtual void TakeDamage(float damage) = 0;
  virtual float GetHealth() const = 0;
};
INTERFACE(IProjectileWithHealth)

}  // namespace Logic::Projectile
