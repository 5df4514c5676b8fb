/*
 * Places children in equal cells, counted row by row. Wish and Arrange both get the number of
 * columns from ColumnsFor, so the height asked for matches the rows that are laid out, provided
 * the width is already set.
 */
#include "runtime/canvas/layout/GridLayout.h"

int GridLayout::ColumnsFor(int count) const {
  if (columns > 0) return columns;
  // The last column has no gap after it, so one is added to the space: 320 wide with cells of 100
  // and gaps of 10 gives 330 / 110, three columns.
  float space = rect.Width() - Around(Axis::Across) + spacing.x;
  // The small addition keeps a rounding error from losing a column that just fits.
  return std::clamp(static_cast<int>(space / (cellSize.x + spacing.x) + 0.001f), 1, std::max(count, 1));
}

LengthWish GridLayout::Wish(Axis axis) const {
  int count = static_cast<int>(Elements().size());
  float cell = LengthAlong(cellSize, axis), gap = LengthAlong(spacing, axis);
  auto lengthOf = [&](int cells) {
    return Around(axis) + static_cast<float>(cells) * (cell + gap) - (cells > 0 ? gap : 0);
  };
  if (axis == Axis::Across) {
    // Free to choose, it would be about as wide as high.
    int best = columns > 0 ? columns : static_cast<int>(std::ceil(std::sqrt(static_cast<float>(count))));
    // Free to choose, it needs one column at least, and would like 4 for 10 elements.
    return {lengthOf(columns > 0 ? columns : std::min(count, 1)), lengthOf(best), 0};
  }
  int perRow = ColumnsFor(count);
  // Rounded up, so 7 elements in rows of 3 take 3 rows.
  float length = lengthOf((count + perRow - 1) / perRow);
  return {length, length, 0};
}

std::vector<Layout::Placing> GridLayout::Arrange(Axis axis) {
  std::vector<RectTransform*> elements = Elements();
  int count = static_cast<int>(elements.size()), perRow = ColumnsFor(count);
  bool across = axis == Axis::Across;
  float cell = LengthAlong(cellSize, axis), gap = LengthAlong(spacing, axis);
  // A single row that isn't full is aligned by the cells it really has.
  int cells = across ? std::min(perRow, count) : (count + perRow - 1) / perRow;
  float used = static_cast<float>(cells) * (cell + gap) - gap;
  float space = LengthAlong(rect.Size(), axis) - Around(axis);
  float first = Before(axis) + (space - used) * ShareOf(alignment, axis);

  std::vector<Placing> placings;
  for (int i = 0; i < count; i++) {
    int cellNumber = across ? i % perRow : i / perRow;
    placings.push_back(
        {*elements[static_cast<size_t>(i)], first + static_cast<float>(cellNumber) * (cell + gap), cell});
  }
  return placings;
}
