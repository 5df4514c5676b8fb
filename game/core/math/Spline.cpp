/*
 * Keeps a world-space copy of the points and searches it for the places where the curve has a
 * given x. CacheWorldPositions has to run before EvaluateWorldSpace, and again after the points or
 * the transform change. The search expects the positions to run from left to right.
 */
#include "game/core/math/Spline.h"

#include "game/core/math/Math.h"

void Spline::CacheWorldPositions() {
  worldPoints.clear();
  for (const SplinePoint& point : Points) worldPoints.push_back(TransformPoint(point));
}

SplinePoint Spline::TransformPoint(const SplinePoint& point) const {
  // Handles are offsets locally, so the position is added before the transform;
  // InverseTransformPoint subtracts it afterwards.
  return {transform.ToWorld(point.Position), transform.ToWorld(point.Position + point.EntranceAnchor),
          transform.ToWorld(point.Position + point.ExitAnchor)};
}

SplinePoint Spline::InverseTransformPoint(const SplinePoint& point) const {
  Vector3 position = transform.ToLocal(point.Position);
  return {position, transform.ToLocal(point.EntranceAnchor) - position, transform.ToLocal(point.ExitAnchor) - position};
}

std::vector<Vector2> Spline::EvaluateWorldSpace(float x) const {
  if (worldPoints.empty()) return {};
  if (x < worldPoints.front().Position.x) return {{x, worldPoints.front().Position.y}};
  if (x > worldPoints.back().Position.x) return {{x, worldPoints.back().Position.y}};

  // The two ends merely set the line's direction, since the intersection treats it as endless.
  constexpr float far = 10000;
  std::vector<Vector2> found;
  for (size_t i = 0; i + 1 < worldPoints.size(); i++) {
    const SplinePoint &from = worldPoints[i], &to = worldPoints[i + 1];
    // Both borders count, so at the x of an inner point the two neighbouring curves may each
    // report it.
    if (x < from.Position.x || x > to.Position.x) continue;
    for (Vector2 point : Utils::Math::GetBezierIntersections(from.Position, from.ExitAnchor, to.EntranceAnchor,
                                                             to.Position, {x, -far}, {x, far}))
      found.push_back(point);
  }
  return found;
}
