#pragma once
#include "runtime/canvas/RectTransform.h"

// Rectangles, and where interface elements lie in the world.

Rect Encapsulate(const Rect& rect, const Rect& other);
inline float GetArea(Vector2 size) { return std::fabs(size.x * size.y); }
inline float GetArea(const Rect& rect) { return GetArea(rect.Size()); }
inline Rect WithPosition(const Rect& rect, Vector2 position) {
  return {position.x, position.y, rect.width, rect.height};
}
inline Rect WithSize(const Rect& rect, Vector2 size) { return {rect.x, rect.y, size.x, size.y}; }
inline Rect WithSizeMul(const Rect& rect, float k) { return WithSize(rect, rect.Size() * k); }
Rect WithSizeMulCenter(const Rect& rect, Vector2 k);
inline Rect WithSizeMulCenter(const Rect& rect, float k) { return WithSizeMulCenter(rect, Vector2{k, k}); }
Vector2 RandomPositionInside(const Rect& rect);
bool TryGetIntersections(const Rect& rect, const Rect& other, bool includeZeroSize, Rect& intersection);
bool IsInside(const Rect& rect, const Rect& outterRect);

// Around its corners, however it is turned.
inline Rect GetBoundingWorldRect(const RectTransform& element) { return element.Bounds(); }
// Its own size around its place, as if it were not turned.
Rect GetWorldRectRotated(const RectTransform& element);
// Around all that are there.
Rect GetWorldRect(const std::vector<Ref<RectTransform>>& transforms);
// Makes it cover the screen, wherever in its canvas it hangs.
void StretchToScreenSize(RectTransform& element);

// How something stood in the world at one moment.
struct TransformDataWorld {
  Vector3 position, lossyScale;
  Quaternion rotation;

  void PasteTo(Transform& target) const;
};

struct RectTransformDataWorld {
  Vector2 anchorMin, anchorMax, pivot, sizeDelta;
  TransformDataWorld tranformData;

  void PasteTo(Ref<RectTransform> target) const;
};

TransformDataWorld CopyData(const Transform& targetTransform);
RectTransformDataWorld CopyData(const RectTransform& targetTransform);
// Between two interface elements the rectangle is taken over too.
void CopyPasteFrom(Transform& target, Ref<Transform> source);
