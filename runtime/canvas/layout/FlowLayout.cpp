/*
 * Breaks the children into lines by their present widths and places them. Both axes run through
 * the same breaking, so their results agree; the axis just selects which coordinate is written.
 */
#include "runtime/canvas/layout/FlowLayout.h"

std::vector<Layout::Placing> FlowLayout::Arrange(Axis axis) {
  std::vector<RectTransform*> elements = Elements();
  float space = rect.Width() - Around(Axis::Across), top = Before(Axis::Down);
  std::vector<Placing> placings;
  for (size_t first = 0, end = 0; first < elements.size(); first = end) {
    // The first one is taken even if it is too wide, so each round moves on.
    Vector2 line = elements[end++]->Size();
    for (; end < elements.size() && line.x + spacing.x + elements[end]->Width() <= space; end++)
      line = {line.x + spacing.x + elements[end]->Width(), std::max(line.y, elements[end]->Height())};

    float left = Before(Axis::Across) + (space - line.x) * ShareOf(alignment, Axis::Across);
    for (size_t i = first; i < end; i++) {
      placings.push_back({*elements[i], axis == Axis::Across ? left : top, LengthAlong(elements[i]->Size(), axis)});
      left += elements[i]->Width() + spacing.x;
    }
    top += line.y + spacing.y;
  }
  return placings;
}
