#pragma once
#include "game/level/paths/PhysicsPath.h"

namespace Logic::Additional {

// One ride of Santa's sleigh.
class SantaPath : public PhysicsPath {
  FIELDS(SantaPath, PhysicsPath)
};

// Where the sleigh lights its fires, or puts them out.
class SantaPathPoint : public PhysicsPathPoint {
 public:
  bool isActiveLargeFire = false, isActiveSmallFire = false;
  FIELDS(SantaPathPoint, PhysicsPathPoint, isActiveLargeFire, isActiveSmallFire)
};

}  // namespace Logic::Additional
