#pragma once
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/object/Enum.h"

// How a path runs to its points. Smooth: a soft curve through all of them (Catmull-Rom). Bezier: they come in threes,
// the end of a piece, then the two points that pull at its start and at its end.
ENUM(PathShape, Straight, Smooth, Bezier)

// A way through the world, measured so that equal shares are equal lengths.
class Path {
 public:
  Path(PathShape shape, Vector3 start, const std::vector<Vector3>& points);

  Vector3 At(float share) const;
  float Heading(float share) const;  // in degrees
  float Length() const { return lengths.back(); }
  // How many pieces are behind one there; 0 at the start.
  int Reached(float share) const;

 private:
  Vector3 On(size_t piece, float share) const;
  Vector3 OnSmooth(size_t piece, float share) const;
  Vector3 OnBezier(size_t piece, float share) const;

  PathShape shape;
  std::vector<Vector3> points;
  size_t pieces;
  std::vector<float> lengths{0};  // up to each sample
};
