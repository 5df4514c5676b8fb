#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A frost charge that splashes snow over the screen.
// Least form: what its effect calls, still abstract; its base is to be FrozenProjectile.
class SnowballProjectile : public BaseProjectile {
  FIELDS(SnowballProjectile, BaseProjectile)

 public:
  virtual void SetDirtEffect(bool isCatapultHit) = 0;
};

}  // namespace Logic::Projectile
