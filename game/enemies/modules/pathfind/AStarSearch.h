#pragma once
#include <unordered_map>

#include "game/enemies/modules/pathfind/SquareGrid.h"

namespace Logic::Pathfind {

// Searches a way over a grid as it is made. It favours speed: the way is good, not always the cheapest.
class AStarSearch {
 public:
  std::unordered_map<Location, Location> cameFrom;
  std::unordered_map<Location, float> costSoFar;
  Location start, goal;

  AStarSearch(const SquareGrid& graph, Location start, Location goal, Location unitSize);

  bool Reaches(Location cell) const { return cameFrom.contains(cell); }
  // From the start to the goal, both included; empty when there is no way.
  std::vector<Location> FindPath() const;
  static float Heuristic(Location a, Location b) {
    return static_cast<float>(std::abs(a.x - b.x) + std::abs(a.y - b.y));
  }
};

}  // namespace Logic::Pathfind
