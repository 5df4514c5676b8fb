#pragma once
#include "runtime/physics/colliders/Collider.h"

// One shape made of those of other colliders, which may be switched off. It takes them as they are when they are added,
// and again at Regenerate.
class CompositeCollider : public Collider {
 public:
  FIELDS(CompositeCollider, Collider, parts)

  void Add(Collider& part);
  void Remove(Collider& part);
  void Regenerate() { ShapeChanged(); }

 protected:
  void Build(Shapes& shapes) const override;

 private:
  std::vector<Ref<Collider>> parts;
};
