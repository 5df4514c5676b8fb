#pragma once
#include <vector>

#include "runtime/math/Vector.h"

// Measures a line through points, to find the place at a share of its length.
class NormalizedLineLengthProvider {
 public:
  struct PositionData {
    Vector2 position;
    int from = 0, to = 0;  // the points between which it lies
  };

  NormalizedLineLengthProvider(std::vector<Vector3> points, bool looped);

  const std::vector<Vector3>& Path() const { return points; }
  int PositionsCount() const { return static_cast<int>(points.size()); }
  Vector3 operator[](int index) const { return points[index]; }
  Vector2 GetPathPosition(float normalizedPathLength) const {
    return GetPathPositionData(normalizedPathLength).position;
  }
  PositionData GetPathPositionData(float normalizedPathLength) const;

 private:
  std::vector<Vector3> points;
  std::vector<float> lineLength;  // from the start to the end of each segment
  float fullLineLength = 0;
};
