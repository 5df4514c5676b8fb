/*
 * Brings poses down to the flat world: the angle at which a transform is seen, and the matrix from
 * its space into a body's.
 */
#include "runtime/physics/FlatMatrix.h"

#include "runtime/object/Transform.h"
#include "runtime/physics/Body.h"

namespace {
bool Near(Vector2 a, Vector2 b, float reach) { return std::fabs(a.x - b.x) < reach && std::fabs(a.y - b.y) < reach; }
}  // namespace

bool FlatMatrix::Matches(const FlatMatrix& other) const {
  return Near(x, other.x, 5e-4f) && Near(y, other.y, 5e-4f) && Near(place, other.place, 2e-3f);
}

float SeenAngle(const Transform& transform) {
  Vector3 angles = transform.LocalAngles();
  // Read directly, this angle is not wrapped: 720 stays 720, while atan2 below gives only -180 to
  // 180.
  if (!transform.Parent() && angles.x == 0 && angles.y == 0) return angles.z;
  Vector3 up = transform.Up();
  return std::atan2(-up.x, up.y) * RadiansToDegrees;
}

FlatMatrix ToBody(const Transform& from, const Body* body) {
  const Matrix& world = from.ToWorld();
  if (!body) return {world.x, world.y, world.place};
  // Turning by the negative angle undoes the body's own turn. For a body at (2, 0) turned by 90,
  // the world point (2, 1) becomes (0, 1) and then (1, 0).
  Vector2 right = Direction(-body->Angle()), up{-right.y, right.x};
  auto turned = [&](Vector2 vector) { return right * vector.x + up * vector.y; };
  return {turned(world.x), turned(world.y), turned(Vector2(world.place) - body->Position())};
}
