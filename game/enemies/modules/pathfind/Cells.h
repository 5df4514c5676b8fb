/*
 * Keeps a grid's values in one vector, column after column, and finds each by its column and row.
 */
#pragma once
#include <algorithm>
#include <vector>

namespace Logic::Pathfind {

// One value for each cell of a grid: cells(column, row).
template <class T>
class Cells {
 public:
  Cells() = default;
  Cells(int width, int height) : width(width), height(height), values(static_cast<size_t>(width * height)) {}

  int Width() const { return width; }
  int Height() const { return height; }
  bool IsEmpty() const { return values.empty(); }
  // With a height of 10, cell (2, 3) is at index 23. Keep y below the height: at() only checks the
  // whole vector, and (2, 10) would be (3, 0).
  T& operator()(int x, int y) { return values.at(static_cast<size_t>(x * height + y)); }
  const T& operator()(int x, int y) const { return values.at(static_cast<size_t>(x * height + y)); }
  void Fill(const T& value) { std::ranges::fill(values, value); }

  // Column by column.
  template <class Visit>
  void Each(Visit visit) const {
    for (int x = 0; x < width; x++)
      for (int y = 0; y < height; y++) visit(x, y);
  }

 private:
  int width = 0, height = 0;
  std::vector<T> values;
};

}  // namespace Logic::Pathfind
