#pragma once
#include <array>
#include <climits>

#include "game/enemies/modules/pathfind/Cells.h"
#include "game/enemies/modules/pathfind/Location.h"

namespace Logic::Pathfind {

// What it costs to enter a cell.
enum class TileType : int { Empty = 1, NotPriority = 100, Wall = INT_MAX };

// The costs of a rectangle of cells. Until its first reset every step is free.
class SquareGrid {
 public:
  // Their order decides between paths that are equally good.
  static constexpr std::array<Location, 8> DIRS{{{1, 0}, {0, -1}, {-1, 0}, {0, 1}, {1, 1}, {-1, 1}, {1, -1}, {-1, -1}}};

  int x = 0, y = 0, width = 0, height = 0;
  Cells<TileType> tiles;

  SquareGrid() = default;
  SquareGrid(int x, int y, int width, int height) : x(x), y(y), width(width), height(height), tiles(width, height) {}

  bool InBounds(Location id) const { return x <= id.x && id.x < width && y <= id.y && id.y < height; }
  bool Passable(Location id, Location /*unitScale*/ = {}) const { return tiles(id.x, id.y) != TileType::Wall; }
  // True for a cell that is cheaper than those to be avoided.
  bool IsNotPriority(Location id, Location /*unitScale*/ = {}) const {
    return tiles(id.x, id.y) < TileType::NotPriority;
  }
  // A unit of size n covers 2n - 1 cells. What lies outside the grid never blocks it.
  bool PassableWithOffset(Location id, Location unitSize) const;
  float Cost(Location a, Location b) const;
  std::vector<Location> Neighbors(Location id, Location unitSize) const;

  void ResetTiles();
  void SetTile(int x, int y, TileType type);
  Cells<TileType>& GetTiles() { return tiles; }

 private:
  bool HasTiles() const;
};

}  // namespace Logic::Pathfind
