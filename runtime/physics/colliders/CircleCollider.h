#pragma once
#include "runtime/physics/colliders/Collider.h"

// Stays a circle under uneven scales: the larger one counts.
class CircleCollider : public Collider {
 public:
  FIELDS(CircleCollider, Collider, radius)

  float Radius() const { return radius; }
  void SetRadius(float newRadius) {
    radius = newRadius;
    ShapeChanged();
  }

 protected:
  void Build(Shapes& shapes) const override;

 private:
  float radius = 0.5f;
};
