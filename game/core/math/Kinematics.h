#pragma once
#include "runtime/math/Vector.h"

// Flight under a constant acceleration: v0 is the velocity at the start, a the acceleration, t the time, s the way.
namespace Utils::Physics {

inline float GetDisplacement(float v0, float t, float a) { return v0 * t + a * t * t / 2; }
inline Vector2 GetDisplacement(Vector2 v0, float t, Vector2 a) { return v0 * t + a * (t * t / 2); }
inline float GetVelocity(float v0, float t, float a) { return v0 + a * t; }
inline Vector2 GetVelocity(Vector2 v0, float t, Vector2 a) { return v0 + a * t; }

// When it first gets there; 0 when never.
float GetTime(float s, float v0, float a);
// The latest time on which both axes agree.
float GetTime(Vector2 s, Vector2 v0, Vector2 a, float precision);

// The launch that arrives after just this time.
Vector2 GetVelocity(Vector2 startPosition, Vector2 targetPosition, float time, Vector2 resistance);
// The launch of this speed that hits: the flat one or the steep one. Out of reach: false, and one at 45 degrees.
bool TryGetVelocity(Vector2 startPosition, Vector2 targetPosition, float absoluteVelocity, Vector2 resistance,
                    bool minimizeTime, Vector2& velocity);
// Where a straight shot meets a target that keeps its velocity; no numbers when it can't.
Vector2 CalculateLeadTargetPoint(Vector2 shooter, float bulletSpeed, Vector2 target, Vector2 targetVelocity);

template <class Velocity>
Velocity CalculateInelasticCollisionVelocity(float m1, Velocity v1, float m2, Velocity v2) {
  return (v1 * m1 + v2 * m2) / (m1 + m2);
}

}  // namespace Utils::Physics
