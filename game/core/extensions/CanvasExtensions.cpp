/*
 * Converts points and rectangles between screen and world by handing each, with a lambda, to one
 * helper that lets the mode of the canvas's root decide whether the lambda runs.
 */
#include "game/core/extensions/CanvasExtensions.h"

#include "game/core/extensions/CameraExtensions.h"
#include "game/core/util/Logger.h"
#include "runtime/canvas/Canvas.h"

namespace {
template <class Value, class Convert>
Value ConvertedOn(Canvas& canvas, Value value, Convert throughCamera) {
  CanvasMode mode = canvas.Root().mode;
  // World units are pixels here, so the value is already right and no camera is looked up.
  if (mode == CanvasMode::Over) return value;
  if (mode == CanvasMode::Camera) return throughCamera(*ExGetEventCamera(canvas));
  Dev::Logger::LogError(ToText(mode) + " not suported by this method");
  return {};
}
}  // namespace

// The root's own camera goes first; the main one only stands in when none is set.
Ref<Camera> ExGetEventCamera(Canvas& canvas) { return canvas.Root().camera ? canvas.Root().camera : Camera::Main(); }

Vector3 ExWorldToScreenPoint(Canvas& canvas, Vector3 point) {
  return ConvertedOn(canvas, point, [&](const Camera& camera) { return camera.WorldToScreen(point); });
}

Vector3 ExScreenToWorldPoint(Canvas& canvas, Vector3 point) {
  return ConvertedOn(canvas, point, [&](const Camera& camera) { return camera.ScreenToWorld(point); });
}

Rect ExWorldToScreenRect(Canvas& canvas, const Rect& rect) {
  return ConvertedOn(canvas, rect, [&](const Camera& camera) { return ExWorldToScreenRect(camera, rect); });
}

Rect ExScreenToWorldRect(Canvas& canvas, const Rect& rect) {
  return ConvertedOn(canvas, rect, [&](const Camera& camera) { return ExScreenToWorldRect(camera, rect); });
}
