#include "runtime/canvas/layout/LayoutElement.h"

LengthWish LayoutElement::Wish(Axis axis) const {
  return axis == Axis::Across ? LengthWish{least.x, best.x, share.x} : LengthWish{least.y, best.y, share.y};
}
