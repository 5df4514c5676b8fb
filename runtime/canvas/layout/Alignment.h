#pragma once
#include "runtime/canvas/RectTransform.h"
#include "runtime/object/Enum.h"

// Where a text stands in its rectangle, or the rows of a layout in theirs.
ENUM(Alignment, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
     LowerRight)

// 0 at the left or upper edge, 1 at the other.
inline float ShareOf(Alignment alignment, Axis axis) {
  int number = static_cast<int>(alignment);
  return static_cast<float>(axis == Axis::Across ? number % 3 : number / 3) / 2;
}
