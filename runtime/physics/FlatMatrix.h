#pragma once
#include "runtime/math/Vector.h"

class Body;
class Transform;

// What takes a flat point of one space into another.
struct FlatMatrix {
  Vector2 x{1, 0}, y{0, 1}, place;
  Vector2 Turn(Vector2 vector) const { return x * vector.x + y * vector.y; }
  Vector2 operator*(Vector2 point) const { return Turn(point) + place; }
  FlatMatrix operator*(const FlatMatrix& inner) const { return {Turn(inner.x), Turn(inner.y), *this * inner.place}; }
  // Rounding apart.
  bool Matches(const FlatMatrix& other) const;
};

// The angle at which a transform is seen in the flat world, also where it shows its back.
float SeenAngle(const Transform& transform);
// From the space of a transform into that of a body, or into the world.
FlatMatrix ToBody(const Transform& from, const Body* body);
