#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"

namespace Logic::Projectile {

// A clod that splatters the player's view.
// Least form: what its detector calls, still abstract.
class DirtProjectile : public BaseProjectile, public IDetonatingProjectile {
  FIELDS(DirtProjectile, BaseProjectile)

 public:
  virtual void SetDirtEffect(bool isCatapultHit) = 0;
};

}  // namespace Logic::Projectile
