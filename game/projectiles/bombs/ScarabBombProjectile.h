#pragma once
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// The heavy ball that a scarab rolls along the ground.
// Least form: it knows whether a portal has moved it.
class ScarabBombProjectile : public BombProjectile {
  FIELDS(ScarabBombProjectile, BombProjectile)

 public:
  bool IsTeleportedByPortal = false;
};

}  // namespace Logic::Projectile
