#pragma once
#include "runtime/math/Vector.h"

// What takes a point of one space into another: where the axes and the origin go.
struct Matrix {
  Vector3 x{1, 0, 0}, y{0, 1, 0}, z{0, 0, 1}, place;
  Vector3 operator*(Vector3 point) const { return Turn(point) + place; }
  // A way and not a place.
  Vector3 Turn(Vector3 vector) const { return x * vector.x + y * vector.y + z * vector.z; }
  Matrix operator*(const Matrix& inner) const {
    return {Turn(inner.x), Turn(inner.y), Turn(inner.z), *this * inner.place};
  }
};
