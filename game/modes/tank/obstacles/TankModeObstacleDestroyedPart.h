#pragma once
#include "game/modes/tank/traps/TankModeTrapDestroyedPart.h"

// A piece of a broken block.
// Least form: only its name.
class TankModeObstacleDestroyedPart : public TankModeTrapDestroyedPart {
  FIELDS(TankModeObstacleDestroyedPart, TankModeTrapDestroyedPart)
};
