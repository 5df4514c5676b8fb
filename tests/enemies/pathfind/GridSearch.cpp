/*
 * Checks A* path finding on small grids drawn as text. GridOf turns the rows into a SquareGrid,
 * the search runs from start to goal for a unit of the given size, and the whole list of cells is
 * compared, so ties and detours count too. An empty path stands for no way.
 */
#include <gtest/gtest.h>

#include "game/enemies/modules/pathfind/AStarSearch.h"
#include "tests/ExpectError.h"

namespace Logic::Pathfind {
namespace {

// The first text is row 0; # is a wall and ~ a cell to avoid.
SquareGrid GridOf(const std::vector<std::string>& rows) {
  SquareGrid grid(0, 0, static_cast<int>(rows[0].size()), static_cast<int>(rows.size()));
  grid.tiles.Each([&](int x, int y) {
    // The width is taken from the first row, so the other rows must be at least as long.
    char cell = rows[y][x];
    grid.SetTile(x, y, cell == '#' ? TileType::Wall : cell == '~' ? TileType::NotPriority : TileType::Empty);
  });
  return grid;
}

TEST(GridSearch, FindsTheWayThatFitsTheUnit) {
  struct Case {
    const char* name;
    std::vector<std::string> rows;
    Location start, goal, size;
    std::vector<Location> path;
  };
  const Case cases[] = {
      {"stays", {"#."}, {0, 0}, {0, 0}, {1, 1}, {{0, 0}}},
      {"the first of two equal ways", {"...", ".#.", "..."}, {1, 0}, {1, 2}, {1, 1}, {{1, 0}, {2, 1}, {1, 2}}},
      {"around what is dear", {".~.", "..."}, {0, 0}, {2, 0}, {1, 1}, {{0, 0}, {1, 1}, {2, 0}}},
      {"through it if it must", {".~."}, {0, 0}, {2, 0}, {1, 1}, {{0, 0}, {1, 0}, {2, 0}}},
      {"walled off", {".#."}, {0, 0}, {2, 0}, {1, 1}, {}},
      {"a large one along the edge", {"...", "...", "###"}, {0, 0}, {2, 0}, {2, 2}, {{0, 0}, {1, 0}, {2, 0}}},
      {"too large for the gap", {"..#..", ".....", "..#.."}, {0, 1}, {4, 1}, {2, 2}, {}},
  };
  for (const Case& c : cases)
    EXPECT_EQ(AStarSearch(GridOf(c.rows), c.start, c.goal, c.size).FindPath(), c.path) << c.name;
}

TEST(GridSearch, RefusesACellOutsideTheGrid) {
  SquareGrid grid(0, 0, 20, 10);
  // The expected error is announced before the call that raises it: ten rows end at index 9, so 10
  // is the first one outside.
  ExpectError("Y position error: 10 Len: 10");
  grid.SetTile(0, 10, TileType::Wall);
  EXPECT_TRUE(grid.Passable({1, 0}));
}

}  // namespace
}  // namespace Logic::Pathfind
