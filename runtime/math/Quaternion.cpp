/*
 * Builds rotations from angles, reads the angles back, and combines and applies rotations. In a
 * product the right factor acts first, which gives Euler its order of z, x, y, and ToEuler takes
 * the same order apart. Turning a vector expects unit length, which Normalized restores.
 */
#include "runtime/math/Quaternion.h"

Quaternion Quaternion::Turn(float zDegrees) {
  float half = zDegrees * DegreesToRadians / 2;
  return {0, 0, std::sin(half), std::cos(half)};
}

Quaternion Quaternion::AngleAxis(float degrees, Vector3 axis) {
  float half = degrees * DegreesToRadians / 2;
  Vector3 part = axis.Normalized() * std::sin(half);
  return {part.x, part.y, part.z, std::cos(half)};
}

Quaternion Quaternion::Euler(Vector3 degrees) {
  if (degrees.x == 0 && degrees.y == 0) return Turn(degrees.z);
  return AngleAxis(degrees.y, {0, 1, 0}) * AngleAxis(degrees.x, {1, 0, 0}) * Turn(degrees.z);
}

Vector3 Quaternion::ToEuler() const {
  if (x == 0 && y == 0 && z == 0 && w > 0) return {};  // as most stand
  // atan2 gives half the angle: z = -0.7071 and w = 0.7071 make -90, which Repeat turns into 270.
  if (x == 0 && y == 0) return {0, 0, Repeat(2 * std::atan2(z, w) * RadiansToDegrees, 360)};
  float sine = 2 * (w * x - y * z);
  Vector3 angles;
  // This branch also catches a sine that rounding has lifted above 1, for which asin has no
  // answer.
  if (std::fabs(sine) > 0.99999f) {
    // Looking straight up or down, y and z turn about the same line: all of it counts as y.
    angles = {std::copysign(90.0f, sine), 2 * std::atan2(y, w) * RadiansToDegrees, 0};
  } else {
    angles.x = std::asin(sine) * RadiansToDegrees;
    angles.y = std::atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y)) * RadiansToDegrees;
    angles.z = std::atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z)) * RadiansToDegrees;
  }
  return {Repeat(angles.x, 360), Repeat(angles.y, 360), Repeat(angles.z, 360)};
}

Quaternion Quaternion::Normalized() const {
  float length = std::sqrt(x * x + y * y + z * z + w * w);
  return length < 1e-6f ? Quaternion{} : Quaternion{x / length, y / length, z / length, w / length};
}

Quaternion Quaternion::operator*(const Quaternion& o) const {
  return {w * o.x + x * o.w + y * o.z - z * o.y, w * o.y - x * o.z + y * o.w + z * o.x,
          w * o.z + x * o.y - y * o.x + z * o.w, w * o.w - x * o.x - y * o.y - z * o.z};
}

Vector3 Quaternion::operator*(Vector3 vector) const {
  // For unit length this equals q * v * inverse(q), with two cross products in place of two
  // quaternion products.
  Vector3 axis{x, y, z};
  Vector3 twice = Cross(axis, vector) * 2;
  return vector + twice * w + Cross(axis, twice);
}

float AngleBetween(const Quaternion& from, const Quaternion& to) {
  // A quaternion and its negative are the same rotation, hence the absolute value.
  float cosine = std::fabs(from.x * to.x + from.y * to.y + from.z * to.z + from.w * to.w);
  return cosine >= 1 ? 0 : 2 * std::acos(cosine) * RadiansToDegrees;
}
