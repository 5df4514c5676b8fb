#pragma once
#include "game/level/paths/MarkedPath.h"

namespace Logic::Additional {

// A plain row of points that is walked at a set speed.
class StandartPhysicsPath : public MarkedPath {
 public:
  float speed = 6;
  FIELDS(StandartPhysicsPath, MarkedPath, speed)

  void RefillPoints() override {
    std::vector<Ref<Transform>> waypoints = transform.Child(0)->Children();
    Points.clear();
    for (size_t i = 1; i < waypoints.size(); i++) Points.push_back(waypoints[i]->Get<PhysicsPathPoint>());
  }
};

}  // namespace Logic::Additional
