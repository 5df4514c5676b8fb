#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

class Camera;
class Canvas;

// Between the screen's pixels and the world that the root of this canvas lies in. One that stands in the world is an
// error, and gives zeros.

Ref<Camera> ExGetEventCamera(Canvas& canvas);
Vector3 ExWorldToScreenPoint(Canvas& canvas, Vector3 point);
Vector3 ExScreenToWorldPoint(Canvas& canvas, Vector3 point);
Rect ExWorldToScreenRect(Canvas& canvas, const Rect& rect);
Rect ExScreenToWorldRect(Canvas& canvas, const Rect& rect);
