#pragma once
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"

namespace Logic::Projectile {

// A bolt that brings a second one along.
// Least form: the place for the second, which it does not take yet.
class BallistaHarpoonDouble : public BallistaHarpoonSimple {
  FIELDS(BallistaHarpoonDouble, BallistaHarpoonSimple)

 public:
  Ref<BaseProjectile> OtherProjectile() const { return otherProjectile; }
  void ResetOtherProjectile() { otherProjectile = nullptr; }

 private:
  Ref<BaseProjectile> otherProjectile;
};

}  // namespace Logic::Projectile
