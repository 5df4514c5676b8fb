#pragma once
#include "runtime/object/SceneObject.h"

// A point that a spline passes, and the handles of the curves on either side: offsets from it in the spline's own
// space, places of their own in the world.
struct SplinePoint {
  Vector2 Position, EntranceAnchor, ExitAnchor;
  RECORD(Position, EntranceAnchor, ExitAnchor)
};

// A path of Bézier curves that knows its height at any x: the track of the camera over the hills.
class Spline : public Component {
 public:
  static inline Ref<Spline> Current;  // the one created last

  std::vector<SplinePoint> Points;
  FIELDS(Spline, Component, Points)

  // As of the last CacheWorldPositions.
  const std::vector<SplinePoint>& WorldPoints() const { return worldPoints; }
  void CacheWorldPositions();
  SplinePoint TransformPoint(const SplinePoint& point) const;
  SplinePoint InverseTransformPoint(const SplinePoint& point) const;

  // Beyond its ends the path goes on level. Where it turns back there are several points.
  std::vector<Vector2> EvaluateWorldSpace(float worldXCoordinate) const;

  void OnCreated() override { Current = this; }

 private:
  std::vector<SplinePoint> worldPoints;
};
