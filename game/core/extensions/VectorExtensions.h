/*
 * Small pure helpers that return a changed copy of a vector: one component replaced, scaled or
 * shifted, or an operation applied to each axis. The Mul and Add forms work out the new component
 * and pass it to the matching With function, whose overload settles the dimension of the result.
 * Vectors come in by value, so the caller's own stays as it was and the result has to be used.
 */
#pragma once
#include "runtime/math/Random.h"
#include "runtime/math/Vector.h"

// A vector with one thing changed, in one expression: transform.SetPosition(WithYAdd(place, 2))

inline Vector2 To2D(Vector3 vector) { return vector; }
inline Vector3 To3D(Vector2 vector) { return vector; }

inline Vector2 WithX(Vector2 vector, float x) { return {x, vector.y}; }
inline Vector2 WithY(Vector2 vector, float y) { return {vector.x, y}; }
inline Vector3 WithZ(Vector2 vector, float z) { return {vector, z}; }
inline Vector3 WithX(Vector3 vector, float x) { return {x, vector.y, vector.z}; }
inline Vector3 WithY(Vector3 vector, float y) { return {vector.x, y, vector.z}; }
inline Vector3 WithZ(Vector3 vector, float z) { return {vector.x, vector.y, z}; }

template <class Vector>
Vector WithXMul(Vector vector, float factor) {
  return WithX(vector, vector.x * factor);
}
template <class Vector>
Vector WithYMul(Vector vector, float factor) {
  return WithY(vector, vector.y * factor);
}
inline Vector3 WithZMul(Vector3 vector, float factor) { return WithZ(vector, vector.z * factor); }

template <class Vector>
Vector WithXAdd(Vector vector, float more) {
  return WithX(vector, vector.x + more);
}
template <class Vector>
Vector WithYAdd(Vector vector, float more) {
  return WithY(vector, vector.y + more);
}
inline Vector3 WithZAdd(Vector3 vector, float more) { return WithZ(vector, vector.z + more); }

inline Vector2 Abs(Vector2 vector) { return {std::fabs(vector.x), std::fabs(vector.y)}; }
inline Vector3 Abs(Vector3 vector) { return {Abs(To2D(vector)), std::fabs(vector.z)}; }
// Rounds towards minus infinity, so -0.5 becomes -1; the results are still floats.
inline Vector2 FloorToInt(Vector2 vector) { return {std::floor(vector.x), std::floor(vector.y)}; }

inline Vector2 ExScale(Vector2 vector, Vector2 scale) { return vector * scale; }
inline Vector3 ExScale(Vector3 vector, Vector3 scale) { return vector * scale; }

// An axis whose scale is 0 gives 0.
inline Vector3 InverseScale(Vector3 vector, Vector3 scale) {
  // Dividing by an axis of 0 would put an infinity or NaN into the result. The test is for exactly
  // 0, so a tiny scale still gives a huge quotient.
  auto divide = [](float value, float by) { return by == 0 ? 0 : value / by; };
  return {divide(vector.x, scale.x), divide(vector.y, scale.y), divide(vector.z, scale.z)};
}
// Shares the zero rule above: (6, 4) by (2, 0) gives (3, 0), and z is dropped on return.
inline Vector2 InverseScale(Vector2 vector, Vector2 scale) { return InverseScale(To3D(vector), To3D(scale)); }

// Each axis between 0 and this one's.
inline Vector2 RandomUpTo(Vector2 vector) {
  // Braces are evaluated from left to right, so x takes the first draw from the shared generator
  // and y the second.
  return {Random::Shared().Range(0.0f, vector.x), Random::Shared().Range(0.0f, vector.y)};
}
