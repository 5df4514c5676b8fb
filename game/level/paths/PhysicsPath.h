#pragma once
#include "game/level/paths/MarkedPath.h"

namespace Logic::Additional {

// A Bézier path that is walked in a set time. Its points come in threes: the next waypoint, the handle that leaves the
// last one, and the handle that enters the next.
class PhysicsPath : public MarkedPath {
 public:
  float Duration = 6;
  bool isMoveInLeftSide = false;
  FIELDS(PhysicsPath, MarkedPath, Duration, isMoveInLeftSide)

  void RefillPoints() override;

 protected:
  float FittedX(const PhysicsPathPoint& marker, float x) const override;
};

}  // namespace Logic::Additional
