#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

// Steers a projectile through a row of points to a final target.
// Least form: it keeps the points and the target, and does not fly yet.
class TrajectoryByPointsFly : public Component {
  FIELDS(TrajectoryByPointsFly, Component)

 public:
  void GenerateRandomPath() { path.clear(); }
  void AddPoint(Vector2 point) { path.push_back(point); }
  void SetFollowPath(std::vector<Vector2> points) { path = std::move(points); }
  void SetFinalTarget(const Transform& target) { SetFinalTarget(Vector2(target.Position())); }
  void SetFinalTarget(Vector2 target) { finalTarget = target; }

  std::vector<Vector2> path;
  std::optional<Vector2> finalTarget;
};

}  // namespace Logic::Projectile
