#pragma once
#include "game/core/math/BoundingBox.h"
#include "runtime/graphics/Camera.h"

// What a camera shows, and lengths and rectangles between its world and the screen's pixels.

inline BoundingBox ExGetBounds(const Camera& camera) { return camera.View(); }

// Of a number or a vector.
template <class Length>
auto ExWorldToScreenDistance(const Camera& camera, Length distance) {
  return distance * camera.PixelsPerUnit();
}
template <class Length>
auto ExScreenToWorldDistance(const Camera& camera, Length distance) {
  return distance / camera.PixelsPerUnit();
}

inline Rect ExWorldToScreenRect(const Camera& camera, const Rect& rect) {
  Vector2 low = camera.WorldToScreen(rect.Min());
  return Rect::Between(low, low + ExWorldToScreenDistance(camera, rect.Size()));
}
inline Rect ExScreenToWorldRect(const Camera& camera, const Rect& rect) {
  Vector2 low = camera.ScreenToWorld(rect.Min());
  return Rect::Between(low, low + ExScreenToWorldDistance(camera, rect.Size()));
}
