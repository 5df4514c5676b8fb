/*
 * Declares a continuous booster whose whole configuration is a stone template and the figures that
 * OnCooldownEnded writes over each copy before it rolls.
 */
#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/projectiles/rolling/RollingStoneProjectile.h"

namespace Logic::Boosters::Implementations {

// A boulder that rolls in from behind the tower, again and again.
class BoosterRollingStoneContinuous : public ABoosterContinuous {
 public:
  Ref<Projectile::RollingStoneProjectile> stoneTemplate;
  // Passed to the stone unchanged; the default pushes along x only.
  Vector2 force{10000, 0};
  float torque = 877500;
  float initialAcumulatedDamage = 100000;
  float acumulatedDamageReduceCoefficient = 1;
  float damageToBossesScaler = 1;
  FIELDS(BoosterRollingStoneContinuous, ABoosterContinuous, stoneTemplate, force, torque, initialAcumulatedDamage,
         acumulatedDamageReduceCoefficient, damageToBossesScaler)

 protected:
  // No stone is remembered, so there is nothing to set up or dispose of.
  void InitializeImplementation() override {}
  void DisposeImplementation() override {}
  void OnCooldownEnded() override;
};

}  // namespace Logic::Boosters::Implementations
