#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"

namespace Logic::Projectile {

// The bolt of a ballista.
// Least form: only its name, by which the detector knows it.
class BallistaHarpoonSimple : public BaseProjectile, public IStuckProjectile {
  FIELDS(BallistaHarpoonSimple, BaseProjectile)
};

}  // namespace Logic::Projectile
