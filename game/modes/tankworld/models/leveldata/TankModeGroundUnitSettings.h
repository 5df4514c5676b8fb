#pragma once
#include "runtime/content/Asset.h"

// How briskly an enemy on wheels roams.
class TankModeGroundUnitSettings : public Asset {
 public:
  float speedMultiplier = 1;
  float delayToNextMove = 0.5f;
  FIELDS(TankModeGroundUnitSettings, Asset, speedMultiplier, delayToNextMove)
};
