#pragma once
#include "game/combat/projectile/addons/ProjectileTargetSetter.h"

namespace Logic::Projectile {

// Sends a missile to its target on a way of chance.
class HomingMissileTargetSetter : public ProjectileTargetSetter {
  FIELDS(HomingMissileTargetSetter, ProjectileTargetSetter)

 public:
  void SetTarget() override;
  void SetManualTarget(Vector2 target) override;
};

}  // namespace Logic::Projectile
