#pragma once
#include "game/projectiles/harpoons/PassingHarpoon.h"

namespace Logic::Projectile {

// The enemy's piercing arrow. It is so fast that it looks ahead for shields.
class ArrowPierceProjectile : public PassingHarpoon {
 public:
  Ref<Transform> hitPosition;  // from where it looks
  FIELDS(ArrowPierceProjectile, PassingHarpoon, hitPosition)

  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void OnPhysicsStep() override;
};

}  // namespace Logic::Projectile
