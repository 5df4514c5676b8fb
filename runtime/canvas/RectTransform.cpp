/*
 * Works out an element's size, position and corners from its anchors, pivot, size and place
 * whenever they are asked for. Size() climbs through stretched parents by way of ParentSize(),
 * while Origin() turns anchors into the point that place is measured from. The setters that write
 * these fields directly end in Changed().
 */
#include "runtime/canvas/RectTransform.h"

namespace {
void SetPart(Vector2& vector, Axis axis, float value) { (axis == Axis::Across ? vector.x : vector.y) = value; }
}  // namespace

RectTransform& RectTransform::Create(const std::string& name, Ref<Transform> parent) {
  return static_cast<RectTransform&>(SceneObject::Create(name, parent, StaticType()).transform);
}

RectTransform& RectTransform::Of(Transform& transform) {
  if (auto* rect = dynamic_cast<RectTransform*>(&transform)) return *rect;
  throw std::invalid_argument(transform.Name() + " needs a \"rect\" to be part of the interface");
}

void RectTransform::SetAnchors(Vector2 low, Vector2 high) {
  anchorMin = low;
  anchorMax = high;
  Changed();
}
void RectTransform::SetPivot(Vector2 share) {
  pivot = share;
  Changed();
}
void RectTransform::SetSizeBeyondAnchors(Vector2 beyond) {
  size = beyond;
  Changed();
}
void RectTransform::SetPlace(Vector2 newPlace) {
  place = newPlace;
  Changed();
}

Vector2 RectTransform::ParentSize() const {
  const auto* parent = dynamic_cast<const RectTransform*>(Parent().Get());
  // Under a parent without a rectangle the anchors' span counts as zero, so size alone decides.
  return parent ? parent->Size() : Vector2{};
}

Vector2 RectTransform::Size() const {
  // Most elements hold on to one point: then the parent doesn't matter.
  return anchorMin == anchorMax ? size : (anchorMax - anchorMin) * ParentSize() + size;
}

// Solves Size() for the stored part: with anchors at 0 and 1 in a parent 400 wide, a width of 360
// is kept as -40. It holds for the parent's present size and stretches on from there.
void RectTransform::SetSize(Vector2 newSize) { SetSizeBeyondAnchors(newSize - (anchorMax - anchorMin) * ParentSize()); }

void RectTransform::SetSize(Axis axis, float length) {
  Vector2 all = Size();
  SetPart(all, axis, length);
  SetSize(all);
}

void RectTransform::SetFromEdge(Axis axis, float distance, float length) {
  float edge = axis == Axis::Across ? 0 : 1;
  SetPart(anchorMin, axis, edge);
  SetPart(anchorMax, axis, edge);
  SetPart(size, axis, length);
  float share = LengthAlong(pivot, axis);
  // The place is the pivot's, hence the share of the length. Down, distance 10, length 90 and
  // pivot 0.5 give -55, which puts the top edge at -10.
  SetPart(place, axis, axis == Axis::Across ? distance + length * share : -distance - length * (1 - share));
  Changed();
}

Rect RectTransform::Area() const {
  Vector2 all = Size();
  return {-all.x * pivot.x, -all.y * pivot.y, all.x, all.y};
}

std::array<Vector3, 4> RectTransform::Corners() const {
  ::Rect area = Area();
  Vector2 low = area.Min(), high = area.Max();
  const Matrix& world = ToWorld();
  return {world * Vector3(low), world * Vector3(low.x, high.y), world * Vector3(high), world * Vector3(high.x, low.y)};
}

Rect RectTransform::Bounds() const { return ::Rect::Around(Corners()); }

Vector2 RectTransform::Origin() const {
  const auto* parent = dynamic_cast<const RectTransform*>(Parent().Get());
  if (!parent) return {};
  // With anchors 0 and 1 and both pivots at 0.5, this is 0.5 and the origin is zero.
  Vector2 held = anchorMin + (anchorMax - anchorMin) * pivot;
  return (held - parent->pivot) * parent->Size();
}

Vector3 RectTransform::LocalPosition() const { return Vector3(Origin() + place, Transform::LocalPosition().z); }

void RectTransform::SetLocalPosition(Vector3 position) {
  place = position - Origin();
  // The base keeps z, which LocalPosition() reads back from it; x and y come from place.
  Transform::SetLocalPosition(position);
}
