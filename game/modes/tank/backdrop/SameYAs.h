#pragma once
#include "game/modes/tank/backdrop/ASynchronizer.h"

// Stays at the height of its source.
class SameYAs : public ASynchronizer {
  FIELDS(SameYAs, ASynchronizer)

 protected:
  Vector3 Synchronized(Vector3 own, Vector3 other) const override { return {own.x, other.y, own.z}; }
};
