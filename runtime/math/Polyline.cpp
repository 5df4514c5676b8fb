#include "runtime/math/Polyline.h"

namespace {
float DistanceFromWay(Vector2 point, Vector2 start, Vector2 end) {
  Vector2 way = end - start;
  float share = way == Vector2{} ? 0 : Clamp01(Dot(point - start, way) / way.SquaredLength());
  return Distance(point, start + way * share);
}

// Keeps the point that lies farthest from the straight way, and so on in both halves, until none lies farther than
// allowed. The last point is left to the caller.
void KeepCorners(std::span<const Vector2> line, float tolerance, std::vector<Vector2>& kept) {
  float most = tolerance;
  size_t farthest = 0;
  for (size_t i = 1; i + 1 < line.size(); i++)
    if (float distance = DistanceFromWay(line[i], line.front(), line.back()); distance > most)
      most = distance, farthest = i;
  if (!farthest) return kept.push_back(line.front());
  KeepCorners(line.first(farthest + 1), tolerance, kept);
  KeepCorners(line.subspan(farthest), tolerance, kept);
}
}  // namespace

std::vector<Vector2> Simplified(std::span<const Vector2> line, float tolerance) {
  if (line.size() < 3) return {line.begin(), line.end()};
  std::vector<Vector2> kept;
  KeepCorners(line, tolerance, kept);
  kept.push_back(line.back());
  return kept;
}
