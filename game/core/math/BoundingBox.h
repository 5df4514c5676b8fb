#pragma once
#include "runtime/math/Vector.h"

// An upright box by its middle and its half sizes. The rectangle of a renderer or collider is a flat one.
struct BoundingBox {
  Vector3 center, extents;

  BoundingBox() = default;
  BoundingBox(Vector3 center, Vector3 extents) : center(center), extents(extents) {}
  BoundingBox(const Rect& rect) : center(rect.Center()), extents(rect.Size() / 2) {}

  Vector3 Min() const { return center - extents; }
  Vector3 Max() const { return center + extents; }
  Vector3 Size() const { return extents * 2; }
  Vector3 CenterTop() const { return center + Vector3(0, extents.y); }
  Vector3 CenterBot() const { return center - Vector3(0, extents.y); }
  Vector3 CenterRight() const { return center + Vector3(extents.x, 0); }
  Vector3 CenterLeft() const { return center - Vector3(extents.x, 0); }

  BoundingBox WithSize(Vector3 size) const { return {center, size / 2}; }
  BoundingBox WithCenter(Vector3 newCenter) const { return {newCenter, extents}; }
  BoundingBox To2D() const { return {Vector3(center.x, center.y), Vector3(extents.x, extents.y)}; }
  Rect To2dRect() const { return Rect::Between(Min(), Max()); }

  // Both look at x and y only, and the borders count.
  bool Contains(Vector2 point) const { return Intersects({point, Vector3()}); }
  bool Intersects(const BoundingBox& other) const {
    Vector3 apart = other.center - center, reach = extents + other.extents;
    return std::fabs(apart.x) <= reach.x && std::fabs(apart.y) <= reach.y;
  }

  // Grows until it holds that too.
  void Encapsulate(Vector3 point) {
    Vector3 low = Min(), high = Max();
    low = {std::min(low.x, point.x), std::min(low.y, point.y), std::min(low.z, point.z)};
    high = {std::max(high.x, point.x), std::max(high.y, point.y), std::max(high.z, point.z)};
    *this = {(low + high) / 2, (high - low) / 2};
  }
  void Encapsulate(const BoundingBox& other) {
    Encapsulate(other.Min());
    Encapsulate(other.Max());
  }

  bool operator==(const BoundingBox&) const = default;
};
