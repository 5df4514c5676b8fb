#pragma once
#include "game/projectiles/energy/TeslaProjectile.h"

namespace Logic::Projectile {

// Differs from its base only by its template.
class MagneticProjectile : public TeslaProjectile {
  FIELDS(MagneticProjectile, TeslaProjectile)
};

}  // namespace Logic::Projectile
