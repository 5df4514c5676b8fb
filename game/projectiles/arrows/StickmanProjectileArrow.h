#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// An archer's arrow.
// Least form: only its name, by which the detector knows it.
class StickmanProjectileArrow : public BaseProjectile {
  FIELDS(StickmanProjectileArrow, BaseProjectile)
};

}  // namespace Logic::Projectile
