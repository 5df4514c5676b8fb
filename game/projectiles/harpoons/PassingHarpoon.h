#pragma once
#include "game/projectiles/harpoons/TrailedHarpoon.h"

namespace Logic::Projectile {

// What piercing shots share: nothing solid stops them, and of all that is no weapon only the ground holds them.
class PassingHarpoon : public TrailedHarpoon {
  FIELDS(PassingHarpoon, TrailedHarpoon)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileStuck(SceneObject& target) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;

 protected:
  virtual bool IsHeldBy(const WeaponPart& part) const;  // by a boss, unless it is his rotor
};

}  // namespace Logic::Projectile
