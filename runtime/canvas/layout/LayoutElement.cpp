/*
 * Picks the given wishes for one axis out of the fields.
 */
#include "runtime/canvas/layout/LayoutElement.h"

LengthWish LayoutElement::Wish(Axis axis) const {
  return {LengthAlong(least, axis), LengthAlong(best, axis), LengthAlong(share, axis)};
}
