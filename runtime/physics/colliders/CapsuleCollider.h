#pragma once
#include "runtime/physics/colliders/Collider.h"

// A box with round ends, above and below or left and right.
class CapsuleCollider : public Collider {
 public:
  FIELDS(CapsuleCollider, Collider, size, lying)

  Vector2 Size() const { return size; }
  void SetSize(Vector2 newSize) {
    size = newSize;
    ShapeChanged();
  }
  bool Lying() const { return lying; }
  void SetLying(bool on) {
    lying = on;
    ShapeChanged();
  }

 protected:
  void Build(Shapes& shapes) const override;

 private:
  Vector2 size{1, 2};
  bool lying = false;
};
