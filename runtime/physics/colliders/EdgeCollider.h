#pragma once
#include "runtime/physics/colliders/Collider.h"

// A line through points, solid from both sides and without an inside: ground, on which a wheel meets no seam. It is
// closed when its last point is its first. Two of them don't touch each other.
class EdgeCollider : public Collider {
 public:
  FIELDS(EdgeCollider, Collider, points, oneSided)

  const std::vector<Vector2>& Points() const { return points; }
  void SetPoints(std::vector<Vector2> newPoints);
  // Met only from the left of its way, for half the time: the top of what is solid itself.
  void SetOneSided(bool on) {
    oneSided = on;
    ShapeChanged();
  }

 protected:
  void Build(Shapes& shapes) const override;

 private:
  std::vector<Vector2> points;
  bool oneSided = false;
};
