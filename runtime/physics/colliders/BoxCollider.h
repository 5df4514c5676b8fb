/*
 * A rectangle whose size is 1 by 1 until set; each new size marks the shape stale.
 */
#pragma once
#include "runtime/physics/colliders/Collider.h"

class BoxCollider : public Collider {
 public:
  FIELDS(BoxCollider, Collider, size)

  Vector2 Size() const { return size; }
  void SetSize(Vector2 newSize) {
    size = newSize;
    ShapeChanged();
  }

 protected:
  void Build(Shapes& shapes) const override;

 private:
  Vector2 size{1, 1};
};
