#pragma once
#include "runtime/object/Type.h"

// On a unit whose wave can tell it to aim at the player's stickmen only.
class IAccuracyConfigurable {
 public:
  virtual ~IAccuracyConfigurable() = default;
  virtual bool ShootOnlyPlayerStickmans() const = 0;
  virtual void SetShootOnlyPlayerStickmans(bool value) = 0;
};
INTERFACE(IAccuracyConfigurable)
