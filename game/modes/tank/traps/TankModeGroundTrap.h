#pragma once
#include "game/modes/tank/traps/TankModeTrapBase.h"

// A trap that stands on the road. Breaking one counts for achievements.
class TankModeGroundTrap : public TankModeTrapBase {
  FIELDS(TankModeGroundTrap, TankModeTrapBase)

 public:
  void OnTrapDestroyed() override;

 protected:
  void OnWeaponPartHitTrap(WeaponPart&) override {}
};
