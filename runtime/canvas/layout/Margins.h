#pragma once
#include "runtime/object/Fields.h"

// What is left free at the edges of a rectangle.
struct Margins {
  float left = 0, right = 0, top = 0, bottom = 0;
  RECORD(left, right, top, bottom)

  Rect Inside(const Rect& all) const {
    return {all.x + left, all.y + bottom, all.width - left - right, all.height - top - bottom};
  }
};
