/*
 * Measures and draws text through kept layouts, each built anew only when its text, style or box
 * changes.
 */
#include "runtime/canvas/Text.h"

const TextLayout& Text::Kept::For(const std::string& newText, const TextStyle& newStyle, const ::Rect& newBox) {
  if (layout && text == newText && style == newStyle && box == newBox) return *layout;
  text = newText;
  style = newStyle;
  box = newBox;
  return layout.emplace(text, style, box);
}

LengthWish Text::Wish(Axis axis) const {
  if (axis == Axis::Across) return {0, measuredAcross.For(text, style, {}).Size().x, -1};
  // Lines break at the present width, so the width must be settled before the height is asked for.
  return {0, measuredDown.For(text, style, {0, 0, rect.Width(), 0}).Size().y, -1};
}

void Text::Draw(DrawList& list, const DrawStyle& drawStyle, const Color& color) const {
  if (!text.empty()) Layout().Draw(list, drawStyle, rect.ToWorld(), color);
}
