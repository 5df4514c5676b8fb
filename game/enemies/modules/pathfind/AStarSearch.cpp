/*
 * Runs the whole search in its constructor and leaves the result in two maps, which FindPath walks
 * back from the goal to the start.
 */
#include "game/enemies/modules/pathfind/AStarSearch.h"

#include "game/enemies/modules/pathfind/PriorityQueue.h"

namespace Logic::Pathfind {

AStarSearch::AStarSearch(const SquareGrid& graph, Location start, Location goal, Location unitSize)
    : cameFrom{{start, start}}, costSoFar{{start, 0.0f}}, start(start), goal(goal) {
  PriorityQueue<Location> frontier;
  frontier.Enqueue(start, 0);
  while (frontier.Count() > 0) {
    Location current = frontier.Dequeue();
    if (current == goal) return;
    for (Location next : graph.Neighbors(current, unitSize)) {
      float cost = costSoFar[current] + graph.Cost(current, next);
      // A cell known at cost 5 is left alone by another way of 5, but a way of 4 replaces its
      // entry and queues it again.
      if (auto known = costSoFar.find(next); known != costSoFar.end() && cost >= known->second) continue;
      costSoFar[next] = cost;
      cameFrom[next] = current;
      frontier.Enqueue(next, cost + Heuristic(next, goal));
    }
  }
}

std::vector<Location> AStarSearch::FindPath() const {
  // Without this test the walk back would throw at a goal that has no entry.
  if (!Reaches(goal)) return {};
  std::vector<Location> path{goal};
  while (path.back() != start) path.push_back(cameFrom.at(path.back()));
  std::ranges::reverse(path);
  return path;
}

}  // namespace Logic::Pathfind
