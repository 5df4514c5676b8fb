#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// A spinning blade.
// Least form: it remembers no hit, so that it cuts the same thing again and again, and is always at full spin.
class SawSimpleProjectile : public BaseProjectile {
  FIELDS(SawSimpleProjectile, BaseProjectile)

 public:
  void OverrideProjectileInfo(float /*minDamage*/, float /*maxDamage*/, float /*chargeTime*/,
                              float /*maxRotationSpeed*/, int /*hitCountToStopRotation*/) {}
  float GetChargeState() const { return 1; }
  float overridedDamagePercent = 1;

  void HitInObject(int /*objectId*/) override {}
  bool IsHittedInObject(int /*objectId*/) const override { return false; }
};

}  // namespace Logic::Projectile
