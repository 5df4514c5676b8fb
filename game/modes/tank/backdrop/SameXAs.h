#pragma once
#include "game/modes/tank/backdrop/ASynchronizer.h"

// Stays straight above or below its source.
class SameXAs : public ASynchronizer {
  FIELDS(SameXAs, ASynchronizer)

 protected:
  Vector3 Synchronized(Vector3 own, Vector3 other) const override { return {other.x, own.y, own.z}; }
};
