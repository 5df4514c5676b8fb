#pragma once
#include "game/modes/tank/obstacles/TankModeExplosiveObstaclePart.h"

// A charge that waits for its detonator. What enters its trigger passes through it, unless it is part of the building.
class TankModeRemoteExplosiveObstaclePart : public TankModeExplosiveObstaclePart {
  FIELDS(TankModeRemoteExplosiveObstaclePart, TankModeExplosiveObstaclePart)

 public:
  void Initialize(WeaponPartMaterial material) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void OnDeactivationrequestedByStabilityBreak() override {}

 private:
  std::vector<Ref<Collider>> colliders;  // the solid ones
};
