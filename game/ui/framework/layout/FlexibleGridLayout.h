/*
 * Holds the grid's settings, some of which are overwritten whenever it arranges its elements.
 */
#pragma once
#include "runtime/canvas/layout/LayoutGroup.h"

// A grid whose cells grow to fill it.
class FlexibleGridLayout : public LayoutGroup {
 public:
  // The first three start from a square, 3 by 3 for 7 elements; Width then recounts the rows and
  // Height the columns.
  INNER_ENUM(FitType, Uniform = 0, Width = 1, Height = 2, FixedRows = 3, FixedColumns = 4)
  INNER_ENUM(Filling, Horizontal = 0, Vertical = 1)

  FitType Fit = FitType::Uniform;
  Filling StartAxis = Filling::Horizontal;
  int Rows = 0, Columns = 0;
  Vector2 CellSize, Spacing;
  bool FitX = false, FitY = false;
  FIELDS(FlexibleGridLayout, LayoutGroup, Fit, StartAxis, Rows, Columns, CellSize, Spacing, FitX, FitY)

  LengthWish Wish(Axis) const override { return {}; }

 protected:
  std::vector<Placing> Arrange(Axis axis) override;

 private:
  void CountLines(int elements);
  void FitCells();
};
