#pragma once
#include <array>

#include "runtime/object/SceneObject.h"

// Which way a size is measured: across is its width, down its height.
enum class Axis { Across, Down };
inline float LengthAlong(Vector2 size, Axis axis) { return axis == Axis::Across ? size.x : size.y; }

// The place of an interface element: a rectangle that holds on to points of its parent's rectangle.
//   "rect": { "anchorMin": [0, 1], "anchorMax": [1, 1], "pivot": [0.5, 1], "size": [-40, 90], "place": [0, -10] }
// The anchors are shares of the parent's rectangle, (0, 0) its lower left corner. Where they lie apart, the rectangle
// stretches with its parent, and the size is what it has beyond their span. The place is that of the pivot, seen from
// the same share of the span.
class RectTransform : public Transform {
  Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f}, size{100, 100}, place;
  FIELDS(RectTransform, Transform, anchorMin, anchorMax, pivot, size, place)

  static RectTransform& Create(const std::string& name, Ref<Transform> parent = nullptr);
  // That of an element; an object that has none can't be part of the interface.
  static RectTransform& Of(Transform& transform);

  Vector2 AnchorMin() const { return anchorMin; }
  Vector2 AnchorMax() const { return anchorMax; }
  Vector2 Pivot() const { return pivot; }
  Vector2 SizeBeyondAnchors() const { return size; }
  Vector2 Place() const { return place; }
  void SetAnchors(Vector2 low, Vector2 high);
  void SetPivot(Vector2 share);
  void SetSizeBeyondAnchors(Vector2 beyond);
  void SetPlace(Vector2 newPlace);

  // As it is, whatever the anchors.
  Vector2 Size() const;
  float Width() const { return Size().x; }
  float Height() const { return Size().y; }
  void SetSize(Vector2 newSize);
  void SetSize(Axis axis, float length);
  // So far from the parent's left or upper edge, as layouts put things in a row.
  void SetFromEdge(Axis axis, float distance, float length);

  // In its own space, the pivot at (0, 0).
  ::Rect Area() const;
  // In the world: lower left, upper left, upper right, lower right.
  std::array<Vector3, 4> Corners() const;
  // The smallest upright rectangle around the corners.
  ::Rect Bounds() const;

  Vector3 LocalPosition() const override;
  void SetLocalPosition(Vector3 position) override;
  void OnFieldsWritten() override { Changed(); }

 private:
  Vector2 ParentSize() const;
  // From the parent's pivot to the point that the place is measured from.
  Vector2 Origin() const;
};
