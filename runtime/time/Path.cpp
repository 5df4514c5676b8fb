/*
 * Lays a curve through points so that it can be walked at even speed. The constructor samples each
 * piece through On and sums up the length to each sample. At looks up a share of the whole in that
 * table and lets On compute the place by the shape's formula.
 */
#include "runtime/time/Path.h"

#include <algorithm>

namespace {
constexpr size_t samplesPerPiece = 16;
}

Path::Path(PathShape shape, Vector3 start, const std::vector<Vector3>& leadingTo)
    : shape(shape), points{start}, pieces(leadingTo.size() / (shape == PathShape::Bezier ? 3 : 1)) {
  points.insert(points.end(), leadingTo.begin(), leadingTo.end());
  Vector3 last = start;
  for (size_t piece = 0; piece < pieces; piece++) {
    for (size_t i = 1; i <= samplesPerPiece; i++) {
      Vector3 next = On(piece, static_cast<float>(i) / samplesPerPiece);
      lengths.push_back(lengths.back() + Distance(last, next));
      last = next;
    }
  }
}

Vector3 Path::At(float share) const {
  float wanted = Clamp01(share) * Length();
  // The first sample strictly farther on, so the division below never meets an empty span, even
  // where points coincide. Sample 20 with within 0.5 means piece 1 at 4.5 / 16.
  auto next = std::upper_bound(lengths.begin(), lengths.end(), wanted);
  if (next == lengths.end()) return pieces > 0 ? On(pieces - 1, 1) : points.front();
  size_t sample = static_cast<size_t>(next - lengths.begin()) - 1;
  float within = (wanted - lengths[sample]) / (*next - lengths[sample]);
  return On(sample / samplesPerPiece, (static_cast<float>(sample % samplesPerPiece) + within) / samplesPerPiece);
}

float Path::Heading(float share) const {
  constexpr float ahead = 0.001f;
  float from = std::clamp(share, 0.0f, 1 - ahead);
  return Vector2(At(from + ahead) - At(from)).Angle();
}

int Path::Reached(float share) const {
  // The small surplus keeps rounding from holding back a point just reached.
  float walked = Clamp01(share) * Length() + 1e-4f;
  size_t reached = 0;
  while (reached < pieces && lengths[(reached + 1) * samplesPerPiece] <= walked) reached++;
  return static_cast<int>(reached);
}

Vector3 Path::On(size_t piece, float share) const {
  if (shape == PathShape::Smooth) return OnSmooth(piece, share);
  if (shape == PathShape::Bezier) return OnBezier(piece, share);
  return points[piece] + (points[piece + 1] - points[piece]) * share;
}

Vector3 Path::OnSmooth(size_t piece, float share) const {
  Vector3 from = points[piece], to = points[piece + 1];
  if (from == to) return from;
  Vector3 before = piece > 0 ? points[piece - 1] : from;
  Vector3 after = piece + 2 < points.size() ? points[piece + 2] : to;
  // At the ends, and beside a point that is given twice, it must not swing back.
  if (before == from) before = from * 2 - to;
  if (after == to) after = to * 2 - from;
  // With before mirrored, half of to - before is exactly to - from, so the curve sets out straight
  // towards the next point.
  return Curved(from, to, (to - before) * 0.5f, (after - from) * 0.5f, share);
}

Vector3 Path::OnBezier(size_t piece, float share) const {
  // Each later piece starts where the one before ended: piece 2 starts at points[4], ends at
  // points[7] and is pulled by points[8] and points[9].
  const Vector3& from = points[piece == 0 ? 0 : piece * 3 - 2];
  const Vector3* rest = &points[piece * 3 + 1];
  float left = 1 - share;
  return from * (left * left * left) + rest[1] * (3 * left * left * share) + rest[2] * (3 * left * share * share) +
         rest[0] * (share * share * share);
}
