/*
 * Places the elements one axis at a time. CountLines settles rows and columns from the number of
 * elements, FitCells stretches the cells over the room left, and Arrange turns each element's
 * index into an offset along the axis.
 */
#include "game/ui/framework/layout/FlexibleGridLayout.h"

std::vector<Layout::Placing> FlexibleGridLayout::Arrange(Axis axis) {
  std::vector<RectTransform*> elements = Elements();
  if (elements.empty()) return {};
  CountLines(static_cast<int>(elements.size()));
  FitCells();

  float length = LengthAlong(CellSize, axis), step = length + LengthAlong(Spacing, axis);
  bool byRows = StartAxis == Filling::Horizontal;
  int inLine = byRows ? Columns : Rows;
  std::vector<Placing> placings;
  for (int k = 0; k < std::ssize(elements); k++) {
    // Filling by rows with 3 columns, element 4 gets column 4 % 3 = 1 and row 4 / 3 = 1.
    int cell = byRows == (axis == Axis::Across) ? k % inLine : k / inLine;
    placings.push_back({elements[k], step * static_cast<float>(cell) + Before(axis), length});
  }
  return placings;
}

void FlexibleGridLayout::CountLines(int elements) {
  if (Fit != FitType::FixedRows && Fit != FitType::FixedColumns) {
    FitX = FitY = true;
    Rows = Columns = static_cast<int>(std::ceil(std::sqrt(elements)));
  }
  // Both serve as divisors below and in FitCells.
  Rows = std::max(Rows, 1);
  Columns = std::max(Columns, 1);
  // Rounds up: 7 elements in 3 columns need (7 + 2) / 3 = 3 rows.
  if (Fit == FitType::Width || Fit == FitType::FixedColumns) Rows = (elements + Columns - 1) / Columns;
  if (Fit == FitType::Height || Fit == FitType::FixedRows) Columns = (elements + Rows - 1) / Rows;
}

void FlexibleGridLayout::FitCells() {
  auto share = [this](Axis axis, int cells) {
    float gaps = LengthAlong(Spacing, axis) * static_cast<float>(cells - 1);
    return (LengthAlong(rect.Size(), axis) - gaps - Around(axis)) / static_cast<float>(cells);
  };
  if (FitX) CellSize.x = share(Axis::Across, Columns);
  if (FitY) CellSize.y = share(Axis::Down, Rows);
}
