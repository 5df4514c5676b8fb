/*
 * Computes rectangles and gives interface elements a wanted place in the world. Copying takes a
 * snapshot of a transform by value, and pasting writes it to another. For two interface elements
 * the snapshot wraps the plain one and adds pivot, anchors and size.
 */
#include "game/core/extensions/RectTransformExtensions.h"

#include "game/core/extensions/CanvasExtensions.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/extensions/VectorExtensions.h"
#include "game/core/math/Math.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"

namespace {
Rect RectAbout(Vector2 center, Vector2 size) { return Rect::Between(center - size / 2, center + size / 2); }
}  // namespace

Rect Encapsulate(const Rect& rect, const Rect& other) {
  return Rect::Around(std::array<Vector3, 4>{rect.Min(), rect.Max(), other.Min(), other.Max()});
}

Rect WithSizeMulCenter(const Rect& rect, Vector2 k) { return RectAbout(rect.Center(), rect.Size() * k); }

Vector2 RandomPositionInside(const Rect& rect) { return rect.Min() + RandomUpTo(rect.Size()); }

bool TryGetIntersections(const Rect& rect, const Rect& other, bool includeZeroSize, Rect& intersection) {
  return Utils::Math::TryGetIntersection(rect, other, includeZeroSize, intersection);
}

// The helper wants the outer rectangle first, the reverse of the order here.
bool IsInside(const Rect& rect, const Rect& outterRect) { return Utils::Math::IsInside(outterRect, rect); }

Rect GetWorldRectRotated(const RectTransform& element) {
  return RectAbout(element.Position(), element.Size() * To2D(element.WorldScale()));
}

Rect GetWorldRect(const std::vector<Ref<RectTransform>>& transforms) {
  // Starts empty rather than as a zero Rect, which would pull the origin into the result.
  std::optional<Rect> all;
  for (const Ref<RectTransform>& element : transforms)
    if (element) all = all ? Encapsulate(*all, element->Bounds()) : element->Bounds();
  return all.value_or(Rect());
}

void StretchToScreenSize(RectTransform& element) {
  Canvas& canvas = *GetTopmostComponentInParent<Canvas>(element.object);
  Rect screen = canvas.mode == CanvasMode::Camera ? ExGetEventCamera(canvas)->View() : canvas.rect.Bounds();
  // With the pivot in the middle, SetPosition below puts the element's centre on the screen's.
  element.SetPivot({0.5f, 0.5f});
  element.SetAnchors({0, 0}, {1, 1});
  // Has to come before WorldScale is read, which then holds just the parents' scale to be divided
  // out.
  element.SetLocalScale({1, 1, 1});
  element.SetSizeBeyondAnchors(InverseScale(screen.Size(), To2D(element.WorldScale())));
  element.SetPosition(screen.Center());
}

void TransformDataWorld::PasteTo(Transform& target) const {
  target.SetPosition(position);
  SetLossyScale(target, lossyScale);
  target.SetRotation(rotation);
}

void RectTransformDataWorld::PasteTo(Ref<RectTransform> target) const {
  if (!target) return;
  target->SetPivot(pivot);
  target->SetAnchors(anchorMin, anchorMax);
  target->SetSizeBeyondAnchors(sizeDelta);
  // The pose goes last, so that a shift caused by the new pivot, anchors or size is overwritten.
  tranformData.PasteTo(*target);
}

TransformDataWorld CopyData(const Transform& targetTransform) {
  return {targetTransform.Position(), targetTransform.WorldScale(), targetTransform.Rotation()};
}

RectTransformDataWorld CopyData(const RectTransform& targetTransform) {
  // The cast picks the Transform overload; without it this function would call itself without end.
  return {targetTransform.AnchorMin(), targetTransform.AnchorMax(), targetTransform.Pivot(),
          targetTransform.SizeBeyondAnchors(), CopyData(static_cast<const Transform&>(targetTransform))};
}

void CopyPasteFrom(Transform& target, Ref<Transform> source) {
  if (!source) return;
  auto* from = dynamic_cast<RectTransform*>(source.Get());
  auto* to = dynamic_cast<RectTransform*>(&target);
  if (from && to)
    CopyData(*from).PasteTo(to);
  else
    CopyData(*source).PasteTo(target);
}
