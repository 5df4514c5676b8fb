/*
 * Measures and draws a lettering through kept layouts, one for each purpose.
 */
#include "runtime/canvas/graphics/Text.h"

LengthWish Text::Wish(Axis axis) const {
  float beside = margins.left + margins.right;
  if (axis == Axis::Across) return {0, measuredAcross.For(text, style, {}).Size().x + beside, -1};
  // The height follows from the width between the side margins, so the width must be settled
  // first.
  return {0, measuredDown.For(text, style, {0, 0, rect.Width() - beside, 0}).Size().y + margins.top + margins.bottom,
          -1};
}

void Text::Draw(DrawList& list, const DrawStyle& drawStyle, const Color& color) const {
  if (!text.empty()) Layout().Draw(list, drawStyle, rect.ToWorld(), color);
}
