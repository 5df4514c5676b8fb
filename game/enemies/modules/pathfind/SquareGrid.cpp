/*
 * Answers what a path search asks of the cells: where a unit of some size may step next, and what
 * that step costs. Neighbors drops the cells beyond the edge before PassableWithOffset tests the
 * unit's whole footprint, and Cost depends on the tile being entered, not on the one being left.
 */
#include "game/enemies/modules/pathfind/SquareGrid.h"

#include "game/core/util/Logger.h"

namespace Logic::Pathfind {

bool SquareGrid::PassableWithOffset(Location id, Location unitSize) const {
  // Sizes 0 and 1 both give a reach of 0, so only the cell itself is tested; size 2 gives -1 to 1,
  // three cells across.
  int halfX = std::max(unitSize.x - 1, 0), halfY = std::max(unitSize.y - 1, 0);
  for (int i = -halfX; i <= halfX; i++)
    for (int j = -halfY; j <= halfY; j++)
      if (Location cell(id.x + i, id.y + j); InBounds(cell) && !Passable(cell)) return false;
  return true;
}

float SquareGrid::Cost(Location a, Location b) const {
  auto cost = static_cast<float>(tiles(b.x, b.y));
  // Between neighbours the differences add up to 1 along an axis and to 2 on a diagonal, so a
  // diagonal step into an Empty cell costs 1.41 instead of 1.
  bool isDiagonal = std::abs(a.x - b.x) + std::abs(a.y - b.y) == 2;
  return isDiagonal ? cost * 1.4142135f : cost;
}

std::vector<Location> SquareGrid::Neighbors(Location id, Location unitSize) const {
  std::vector<Location> neighbors;
  neighbors.reserve(DIRS.size());
  for (Location step : DIRS)
    if (Location next(id.x + step.x, id.y + step.y); InBounds(next) && PassableWithOffset(next, unitSize))
      neighbors.push_back(next);
  return neighbors;
}

void SquareGrid::ResetTiles() {
  if (HasTiles()) tiles.Fill(TileType::Empty);
}

void SquareGrid::SetTile(int column, int row, TileType type) {
  auto fits = [](const std::string& axis, int place, int length) {
    if (place >= 0 && place < length) return true;
    Dev::Logger::LogError(axis + " position error: " + std::to_string(place) + " Len: " + std::to_string(length));
    return false;
  };
  if (HasTiles() && fits("X", column, tiles.Width()) && fits("Y", row, tiles.Height())) tiles(column, row) = type;
}

bool SquareGrid::HasTiles() const {
  if (tiles.IsEmpty()) Dev::Logger::LogError("Tiles array not found");
  return !tiles.IsEmpty();
}

}  // namespace Logic::Pathfind
