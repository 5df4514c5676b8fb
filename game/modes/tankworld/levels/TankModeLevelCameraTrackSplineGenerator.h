#pragma once
#include "runtime/object/SceneObject.h"

namespace QuickTerrain2D {
class QuickTerrain;
struct IndexEvent;
}  // namespace QuickTerrain2D

// Lays the spline beside it along the terrain below it, without the small bumps: the track that the camera looks along.
class TankModeLevelCameraTrackSplineGenerator : public Component {
 public:
  FIELDS(TankModeLevelCameraTrackSplineGenerator, Component)

  void RegenerateCameraTrackSpline(float splinePointAnchorShift = 3);
  // The whole ground line in the world, from left to right.
  std::vector<Vector3> GetPoints() const;
  // Leaves out the points that lie nearer than epsilon to the line through those that stay.
  static std::vector<Vector3> SimplifyPoints(std::span<const Vector3> points, float epsilon);
  // The single event that inserts a block with this word in its name, or none.
  static QuickTerrain2D::IndexEvent* GetInsertEventWithBlock(QuickTerrain2D::QuickTerrain& terrain,
                                                             const std::string& name);
};
