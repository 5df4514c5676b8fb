#pragma once
#include "runtime/object/SceneObject.h"

// A box that goes with its object and stays upright, for what has no sprite or collider to be measured by.
class CachedBounds : public Component {
 public:
  Vector3 size{1, 1, 1};
  Vector3 offset;
  FIELDS(CachedBounds, Component, size, offset)

  Rect Bounds() const {
    Vector2 center = transform.ToWorld(offset), extents = size * transform.WorldScale() / 2;
    extents = {std::fabs(extents.x), std::fabs(extents.y)};
    return Rect::Between(center - extents, center + extents);
  }
};
