/*
 * Sums up the segment lengths once, then finds a place on the line by binary search in these sums.
 * Lengths are taken in x and y only.
 */
#include "game/abilities/skills/lightning/NormalizedLineLengthProvider.h"

#include <algorithm>

NormalizedLineLengthProvider::NormalizedLineLengthProvider(std::vector<Vector3> path, bool looped)
    : points(std::move(path)) {
  // A loop has one segment more, from the last point back to the first.
  int segments = looped ? PositionsCount() : PositionsCount() - 1;
  for (int i = 0; i < segments; i++) {
    fullLineLength += Distance(Vector2(points[i]), Vector2(points[(i + 1) % PositionsCount()]));
    lineLength.push_back(fullLineLength);
  }
}

auto NormalizedLineLengthProvider::GetPathPositionData(float normalizedPathLength) const -> PositionData {
  if (lineLength.empty()) return {points.empty() ? Vector2() : Vector2(points[0])};
  // Points (0, 0), (3, 0), (3, 4) give the sums 3 and 7. Share 0.5 is a way of 3.5, so from is 1,
  // the share within that segment is 0.125, and the place is (3, 0.5). The clamp keeps the way
  // within the last sum, so the search finds a segment.
  float way = Clamp01(normalizedPathLength) * fullLineLength;
  int from = static_cast<int>(std::ranges::lower_bound(lineLength, way) - lineLength.begin());
  int to = (from + 1) % PositionsCount();
  float start = from == 0 ? 0 : lineLength[from - 1], end = lineLength[from];
  // Between two equal points the division would be by zero.
  float share = end > start ? (way - start) / (end - start) : 0;
  return {Lerp(Vector2(points[from]), Vector2(points[to]), share), from, to};
}
