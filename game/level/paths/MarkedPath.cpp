/*
 * Fits the markers of a path to the width of the screen by moving their x. It can run repeatedly,
 * as Fit works from the x it saw first and not from its last result.
 */
#include "game/level/paths/MarkedPath.h"

#include "game/core/scenes/InfoGameplayController.h"

namespace Logic::Additional {

void MarkedPath::OnStart() {
  if (isResetPosition) transform.SetPosition({});
  RecalculatePositions();
}

void MarkedPath::RecalculatePositions() {
  if (Ref<PhysicsPathPoint> start = startPoint ? startPoint->Get<PhysicsPathPoint>() : nullptr) Fit(*start);
  for (const Ref<PhysicsPathPoint>& marker : Points) Fit(*marker);
}

void MarkedPath::Fit(PhysicsPathPoint& marker) {
  if (marker.IsIgnoreRecalculate) return;
  Vector3 place = marker.transform.LocalPosition();
  float x = authoredX.try_emplace(marker.Id(), place.x).first->second;
  marker.transform.SetLocalPosition({FittedX(marker, x), place.y, 0});
}

float MarkedPath::FittedX(const PhysicsPathPoint& marker, float x) const {
  float left = InfoGameplayController::instance->HorizontalExtendLeft();
  float edge = x > 0 ? -left : left, authoredEdge = x > 0 ? defaultHorizontalRight : defaultHorizontalLeft;
  // With the edge at 30 instead of 41.111, a marker at 31.111 goes to about 22.7 in proportion, or
  // to 20 if it keeps its 10 from the edge.
  return marker.IsProportionalOffset ? edge * x / authoredEdge : edge - (authoredEdge - x);
}

}  // namespace Logic::Additional
