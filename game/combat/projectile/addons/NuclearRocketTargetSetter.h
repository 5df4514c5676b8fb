#pragma once
#include "game/combat/projectile/addons/ProjectileTargetSetter.h"

namespace Logic::Projectile {

// Lets a rocket climb, cross the field high up and come down on its target.
class NuclearRocketTargetSetter : public ProjectileTargetSetter {
  FIELDS(NuclearRocketTargetSetter, ProjectileTargetSetter)

 public:
  void SetTarget() override;
  void SetManualTarget(Vector2 target) override;
};

}  // namespace Logic::Projectile
