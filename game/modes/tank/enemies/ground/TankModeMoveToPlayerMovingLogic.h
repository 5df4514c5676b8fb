#pragma once
#include "game/modes/tank/enemies/ground/ATankModeGroundMovingLogic.h"

// Drives to where the tank is, and from there to where it is by then.
class TankModeMoveToPlayerMovingLogic : public ATankModeGroundMovingLogic {
  FIELDS(TankModeMoveToPlayerMovingLogic, ATankModeGroundMovingLogic)

 public:
  void Initialize() override {
    if (JoinUnit()) groundWeapon->onArrivedToDestination.Add(this, &Self::OnUnitArrivedToDestination);
  }

  void OnDestroyed() override {
    ATankModeGroundMovingLogic::OnDestroyed();
    if (groundWeapon) groundWeapon->onArrivedToDestination.Remove(this, &Self::OnUnitArrivedToDestination);
  }

 protected:
  void OnUnitSpawned() override { DriveTo(PlayerX()); }
  void OnUnitArrivedToDestination() { DriveTo(PlayerX()); }
};
