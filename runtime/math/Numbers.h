/*
 * Float helpers that blend, wrap, step and compare. The angle functions take degrees and build on
 * Repeat and DeltaAngle, so they go the short way across the seam at 360.
 */
#pragma once
#include <algorithm>
#include <cmath>

constexpr float Pi = 3.14159265358979f;
constexpr float DegreesToRadians = Pi / 180;
constexpr float RadiansToDegrees = 180 / Pi;

inline float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
inline float Lerp(float from, float to, float share) { return from + (to - from) * Clamp01(share); }
inline float LerpUnclamped(float from, float to, float share) { return from + (to - from) * share; }
inline float InverseLerp(float from, float to, float value) {
  // Equal bounds would mean a division by zero.
  return from == to ? 0 : Clamp01((value - from) / (to - from));
}
inline float Sign(float value) { return value < 0 ? -1.0f : 1.0f; }

// Into [0, length), also for negative values.
inline float Repeat(float value, float length) {
  float rest = std::fmod(value, length);
  if (rest < 0) rest += length;
  // A tiny negative rest plus length can round to length itself, which is outside the range.
  return rest >= length ? 0 : rest;
}
// Rises to length and falls again: with length 3, the value 4 gives 3 - |4 - 3| = 2.
inline float PingPong(float value, float length) { return length - std::fabs(Repeat(value, length * 2) - length); }

inline float MoveTowards(float from, float to, float most) {
  return std::fabs(to - from) <= most ? to : from + Sign(to - from) * most;
}

// The shortest turn from one angle to another, in -180 to 180 degrees.
inline float DeltaAngle(float from, float to) {
  // From 10 to 350 Repeat gives 340, which becomes -20.
  float turn = Repeat(to - from, 360);
  return turn > 180 ? turn - 360 : turn;
}
inline float LerpAngle(float from, float to, float share) { return from + DeltaAngle(from, to) * Clamp01(share); }
inline float MoveTowardsAngle(float from, float to, float most) {
  return MoveTowards(from, from + DeltaAngle(from, to), most);
}

inline bool Approximately(float a, float b) {
  return std::fabs(a - b) < std::max(1e-6f * std::max(std::fabs(a), std::fabs(b)), 1e-7f);
}

// A soft way from one value to another, which leaves and arrives with these slopes.
template <class T>
T Curved(T from, T to, T slopeOut, T slopeIn, float share) {
  // The share is not clamped here; 0 gives from and 1 gives to, whatever the slopes.
  float square = share * share, cube = square * share;
  return from + (to - from) * (3 * square - 2 * cube) + slopeOut * (cube - 2 * square + share) +
         slopeIn * (cube - square);
}

// Halves go to the even number.
inline int RoundToInt(float value) { return static_cast<int>(std::nearbyint(value)); }
