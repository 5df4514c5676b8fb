#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A barrel that breaks on what it hits.
// Least form: it can be broken, and leaves nothing.
class AcidBarrelProjectile : public BaseProjectile {
  FIELDS(AcidBarrelProjectile, BaseProjectile)

 public:
  void DestroyProjectile() { ReturnToPool(); }
};

}  // namespace Logic::Projectile
