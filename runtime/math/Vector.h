/*
 * Value types for points, directions and rectangles, with their arithmetic. Vector2 and Vector3
 * mirror each other, and a Vector3 turns into a Vector2 by dropping z, so flat code takes either.
 * Angles are in degrees, with 0 to the right and left turns positive. The * between two vectors
 * works part by part; the other products are the free functions Dot and Cross.
 */
#pragma once
#include <span>

#include "runtime/math/Numbers.h"

struct Vector2 {
  float x = 0, y = 0;

  Vector2 operator+(Vector2 other) const { return {x + other.x, y + other.y}; }
  Vector2 operator-(Vector2 other) const { return {x - other.x, y - other.y}; }
  Vector2 operator*(Vector2 other) const { return {x * other.x, y * other.y}; }
  Vector2 operator*(float factor) const { return {x * factor, y * factor}; }
  // The divisor must not be 0; Normalized tests its length before it comes here.
  Vector2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
  Vector2 operator-() const { return {-x, -y}; }
  Vector2& operator+=(Vector2 other) { return *this = *this + other; }
  Vector2& operator-=(Vector2 other) { return *this = *this - other; }
  Vector2& operator*=(float factor) { return *this = *this * factor; }
  // Exact, without tolerance: results that differ by rounding are unequal.
  bool operator==(const Vector2&) const = default;

  float SquaredLength() const { return x * x + y * y; }
  float Length() const { return std::sqrt(SquaredLength()); }
  Vector2 Normalized() const {
    float length = Length();
    // So short a vector has no dependable direction. Callers get zero instead of a unit vector and
    // must be ready for that.
    return length > 1e-5f ? *this / length : Vector2{};
  }
  // Turned left by this many degrees.
  Vector2 Rotated(float degrees) const {
    float sine = std::sin(degrees * DegreesToRadians), cosine = std::cos(degrees * DegreesToRadians);
    // {1, 0} turned by 90 becomes {0, 1}, give or take rounding.
    return {x * cosine - y * sine, x * sine + y * cosine};
  }
  // The direction in degrees, -180 to 180, 0 to the right.
  float Angle() const { return std::atan2(y, x) * RadiansToDegrees; }
};
inline Vector2 operator*(float factor, Vector2 vector) { return vector * factor; }

inline float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
// Above 0 when b points to the left of a, below 0 to the right, and 0 when they lie on one line.
inline float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }
inline float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
inline Vector2 Lerp(Vector2 from, Vector2 to, float share) { return from + (to - from) * Clamp01(share); }
inline Vector2 MoveTowards(Vector2 from, Vector2 to, float most) {
  Vector2 way = to - from;
  float length = way.Length();
  // From {0, 0} to {3, 4} with most = 2 the length is 5 and the factor 0.4, which gives {1.2,
  // 1.6}. The test for 0 matters when most is negative: the first test then fails and the division
  // would be by 0.
  return length <= most || length == 0 ? to : from + way * (most / length);
}
// From one direction to the other in degrees, left turns positive.
inline float SignedAngle(Vector2 from, Vector2 to) {
  // The lengths cancel out, so neither vector need be normalized. From {0, 1} to {1, 0} Cross is
  // -1 and Dot 0, which gives -90.
  return std::atan2(Cross(from, to), Dot(from, to)) * RadiansToDegrees;
}
inline Vector2 Direction(float degrees) {
  return {std::cos(degrees * DegreesToRadians), std::sin(degrees * DegreesToRadians)};
}

struct Vector3 {
  float x = 0, y = 0, z = 0;

  constexpr Vector3() = default;
  constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  constexpr Vector3(Vector2 flat, float z = 0) : x(flat.x), y(flat.y), z(z) {}
  // Most of the game is flat, so a place is taken for its x and y without a word.
  constexpr operator Vector2() const { return {x, y}; }

  Vector3 operator+(Vector3 other) const { return {x + other.x, y + other.y, z + other.z}; }
  Vector3 operator-(Vector3 other) const { return {x - other.x, y - other.y, z - other.z}; }
  Vector3 operator*(Vector3 other) const { return {x * other.x, y * other.y, z * other.z}; }
  Vector3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
  Vector3 operator/(float divisor) const { return {x / divisor, y / divisor, z / divisor}; }
  Vector3 operator-() const { return {-x, -y, -z}; }
  Vector3& operator+=(Vector3 other) { return *this = *this + other; }
  Vector3& operator-=(Vector3 other) { return *this = *this - other; }
  Vector3& operator*=(float factor) { return *this = *this * factor; }
  bool operator==(const Vector3&) const = default;

  float SquaredLength() const { return x * x + y * y + z * z; }
  float Length() const { return std::sqrt(SquaredLength()); }
  Vector3 Normalized() const {
    float length = Length();
    return length > 1e-5f ? *this / length : Vector3{};
  }
};
inline Vector3 operator*(float factor, Vector3 vector) { return vector * factor; }
inline float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// At right angles to both; swapping a and b flips the sign. The x axis with the y axis gives the z
// axis.
inline Vector3 Cross(Vector3 a, Vector3 b) {
  return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
// Counts z too; convert both places to Vector2 to measure flat.
inline float Distance(Vector3 a, Vector3 b) { return (a - b).Length(); }
inline Vector3 Lerp(Vector3 from, Vector3 to, float share) { return from + (to - from) * Clamp01(share); }

struct Vector4 {
  float x = 0, y = 0, z = 0, w = 0;
  bool operator==(const Vector4&) const = default;
};

// A rectangle by its lower left corner and its size.
struct Rect {
  float x = 0, y = 0, width = 0, height = 0;

  // If high lies below low the size is negative, and Contains then finds no point inside.
  static Rect Between(Vector2 low, Vector2 high) { return {low.x, low.y, high.x - low.x, high.y - low.y}; }
  // The smallest that holds all these points.
  static Rect Around(std::span<const Vector3> points) {
    if (points.empty()) return {};
    // Starts from a real point, as starting from zero would pull the origin into the rectangle.
    // The conversion drops z. {3, 1} and {1, 4} lead to low {1, 1} and high {3, 4}, so a size of 2
    // by 3.
    Vector2 low = points[0], high = low;
    for (const Vector3& point : points) {
      low = {std::min(low.x, point.x), std::min(low.y, point.y)};
      high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    }
    return Between(low, high);
  }
  Vector2 Min() const { return {x, y}; }
  Vector2 Max() const { return {x + width, y + height}; }
  Vector2 Size() const { return {width, height}; }
  Vector2 Center() const { return {x + width / 2, y + height / 2}; }
  bool Contains(Vector2 point) const {
    // The left and lower edges belong to it, the right and upper ones do not, so a point on the
    // edge between two neighbours is in just one of them.
    return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
  }
  bool Overlaps(const Rect& other) const {
    // Rectangles that merely touch do not overlap.
    return x < other.x + other.width && other.x < x + width && y < other.y + other.height && other.y < y + height;
  }
  bool operator==(const Rect&) const = default;
};
