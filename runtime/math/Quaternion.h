#pragma once
#include "runtime/math/Vector.h"

// A rotation in space. It need not be of unit length when it comes from outside: Normalized() mends it, and zero counts
// as no rotation.
struct Quaternion {
  float x = 0, y = 0, z = 0, w = 1;

  // Turns about z, then x, then y, in degrees.
  static Quaternion Euler(Vector3 degrees);
  static Quaternion Turn(float zDegrees);
  static Quaternion AngleAxis(float degrees, Vector3 axis);

  // The three angles, each from 0 to 360.
  Vector3 ToEuler() const;
  Quaternion Normalized() const;
  Quaternion Inverse() const { return {-x, -y, -z, w}; }
  Quaternion operator*(const Quaternion& other) const;
  Vector3 operator*(Vector3 vector) const;
  bool operator==(const Quaternion&) const = default;
};

float AngleBetween(const Quaternion& from, const Quaternion& to);
