#pragma once
#include "runtime/canvas/layout/LayoutGroup.h"

// Cells of one size, row after row.
class GridLayout : public LayoutGroup {
 public:
  Vector2 cellSize{100, 100}, spacing;
  int columns = 0;  // 0: as many as fit
  FIELDS(GridLayout, LayoutGroup, cellSize, spacing, columns)

  LengthWish Wish(Axis axis) const override;

 protected:
  std::vector<Placing> Arrange(Axis axis) override;

 private:
  int ColumnsFor(int count) const;
};
