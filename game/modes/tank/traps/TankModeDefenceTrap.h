#pragma once
#include "game/modes/tank/traps/TankModeTrapBase.h"

// A trap that a ram can break.
// Least form: only its name, still abstract.
class TankModeDefenceTrap : public TankModeTrapBase {
  FIELDS(TankModeDefenceTrap, TankModeTrapBase)
};
