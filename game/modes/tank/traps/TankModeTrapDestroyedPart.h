#pragma once
#include "game/modes/tank/traps/TankModeTrapPart.h"

// A piece of a broken trap.
// Least form: only its name.
class TankModeTrapDestroyedPart : public TankModeTrapPart {
  FIELDS(TankModeTrapDestroyedPart, TankModeTrapPart)
};
