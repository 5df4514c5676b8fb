#pragma once
#include "runtime/object/Type.h"

// A unit that hears through an AccuracyConfigurableRouter whom its level wants it to aim at.
class IAccuracyConfigurableIndirectTarget {
 public:
  virtual ~IAccuracyConfigurableIndirectTarget() = default;
  virtual bool ShootOnlyPlayerStickmans() const = 0;
  virtual void SetShootOnlyPlayerStickmans(bool only) = 0;
};
INTERFACE(IAccuracyConfigurableIndirectTarget)
