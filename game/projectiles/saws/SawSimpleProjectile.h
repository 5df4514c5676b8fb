#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A spinning blade.
// Least form: it remembers no hit, so that it cuts the same thing again and again.
class SawSimpleProjectile : public BaseProjectile {
  FIELDS(SawSimpleProjectile, BaseProjectile)

 public:
  void HitInObject(int /*objectId*/) override {}
  bool IsHittedInObject(int /*objectId*/) const override { return false; }
};

}  // namespace Logic::Projectile
