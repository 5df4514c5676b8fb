#pragma once
#include "game/abilities/skills/shields/CircleRechargable.h"

namespace Logic::Shield {

// Least form: only what a laser asks of it.
class ForceHybridShield : public CircleRechargable {
 public:
  virtual void ExtraForceDeactivateShield() = 0;
};

}  // namespace Logic::Shield
