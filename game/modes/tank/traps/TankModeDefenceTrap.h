#pragma once
#include "game/modes/tank/traps/TankModeTrapBase.h"

// A trap that a ram can break.
// Least form: what ramming asks, still abstract.
class TankModeDefenceTrap : public TankModeTrapBase {
  FIELDS(TankModeDefenceTrap, TankModeTrapBase)

 public:
  virtual bool IsDestroyed() const = 0;
};
