#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A spearman's spear.
// Least form: only its name, by which the detector knows it.
class StickmanProjectileSpear : public BaseProjectile {
  FIELDS(StickmanProjectileSpear, BaseProjectile)
};

}  // namespace Logic::Projectile
