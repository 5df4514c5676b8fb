#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"

namespace Logic::Projectile {

// Goes off at its first contact.
// Least form: only its name; the explosion is still abstract.
class BombProjectile : public BaseProjectile, public IDetonatingProjectile {
  FIELDS(BombProjectile, BaseProjectile)
};

}  // namespace Logic::Projectile
