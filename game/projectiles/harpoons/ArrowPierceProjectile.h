#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// Least form: only its name.
class ArrowPierceProjectile : public BaseProjectile {
  FIELDS(ArrowPierceProjectile, BaseProjectile)
};

}  // namespace Logic::Projectile
