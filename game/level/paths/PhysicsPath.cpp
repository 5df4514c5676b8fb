#include "game/level/paths/PhysicsPath.h"

#include "game/core/scenes/InfoGameplayController.h"

namespace Logic::Additional {

// The children of a waypoint are its handles, the entering one first. The start has only the leaving one.
void PhysicsPath::RefillPoints() {
  std::vector<Ref<Transform>> waypoints = transform.Child(0)->Children();
  Points.clear();
  if (!waypoints.empty()) startPoint = waypoints.front();
  for (size_t i = 1; i < waypoints.size(); i++)
    for (Ref<Transform> marker : {waypoints[i], waypoints[i - 1]->Child(i == 1 ? 0 : 1), waypoints[i]->Child(0)})
      Points.push_back(marker->Get<PhysicsPathPoint>());
}

float PhysicsPath::FittedX(const PhysicsPathPoint& marker, float x) const {
  if (!marker.IsRightSideOffset) return MarkedPath::FittedX(marker, x);
  return InfoGameplayController::instance->HorizontalExtendRight() - (defaultHorizontalRight - x);
}

}  // namespace Logic::Additional
