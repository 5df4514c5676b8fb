#pragma once
#include "runtime/graphics/renderers/LineRenderer.h"

// The points of a line in the space that is asked for, whichever it keeps them in.
enum class SpaceType { Local, World };

inline Vector3 GetPosition(const LineRenderer& line, int index, SpaceType space) {
  Vector3 point = line.points.at(static_cast<size_t>(index));
  if (line.inWorld == (space == SpaceType::World)) return point;
  return line.inWorld ? line.transform.ToLocal(point) : line.transform.ToWorld(point);
}

inline std::vector<Vector3> GetPositions(const LineRenderer& line, SpaceType space) {
  std::vector<Vector3> points;
  for (int i = 0; i < std::ssize(line.points); i++) points.push_back(GetPosition(line, i, space));
  return points;
}
