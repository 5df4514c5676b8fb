/*
 * Solves motion under constant acceleration for the time, the launch velocity or the point to aim
 * at. Questions about time become quadratic equations, and the code here chooses which root is
 * meant. TryGetVelocity first finds the flight time from the speed, then leaves the launch itself
 * to GetVelocity.
 */
#include "game/core/math/Kinematics.h"

#include "game/core/math/Math.h"

namespace Utils::Physics {
namespace {
// The earlier one first.
bool TimesOfPassing(float s, float v0, float a, Vector2& times) {
  // This is s = v0·t + a·t²/2, doubled and brought to one side. With s = 10, v0 = 15 and a = -10
  // the times are 1 and 2.
  bool passes = Math::SolveQuadraticEquation({a, 2 * v0, -2 * s}, times);
  times = Math::Sort1D(times);
  return passes;
}
}  // namespace

float GetTime(float s, float v0, float a) {
  Vector2 times;
  if (!TimesOfPassing(s, v0, a, times)) return 0;
  // A passing before the start doesn't count; when both lie before it, the result is 0.
  return std::max(0.0f, times.x < 0 ? times.y : times.x);
}

float GetTime(Vector2 s, Vector2 v0, Vector2 a, float precision) {
  Vector2 across, up;
  if (!TimesOfPassing(s.x, v0.x, a.x, across) || !TimesOfPassing(s.y, v0.y, a.y, up)) return 0;
  float latest = 0;
  for (float time : {across.x, across.y})
    if (std::fabs(time - up.x) <= precision || std::fabs(time - up.y) <= precision) latest = std::max(latest, time);
  return latest;
}

Vector2 GetVelocity(Vector2 startPosition, Vector2 targetPosition, float time, Vector2 resistance) {
  // Solves way = v·t + resistance·t²/2 for v, so time must not be 0.
  return (targetPosition - startPosition) / time - resistance * (time / 2);
}

bool TryGetVelocity(Vector2 startPosition, Vector2 targetPosition, float absoluteVelocity, Vector2 resistance,
                    bool minimizeTime, Vector2& velocity) {
  // That the launch has this speed is a quadratic equation in the squared time.
  Vector2 way = targetPosition - startPosition, squaredTimes;
  // Squaring the launch from GetVelocity, setting it equal to the squared speed and multiplying by
  // 4·t² gives these coefficients.
  Math::SolveQuadraticEquation(
      {-resistance.SquaredLength(), 4 * (absoluteVelocity * absoluteVelocity + Dot(way, resistance)),
       -4 * way.SquaredLength()},
      squaredTimes);
  auto [shorter, longer] = Math::Sort1D(squaredTimes);
  // Without real roots the solver leaves both at 0, so this one test covers that case and negative
  // roots.
  if (longer <= 0) {
    velocity = Vector2{Sign(way.x), 1} * (absoluteVelocity / std::sqrt(2.0f));
    return false;
  }
  // The shorter time belongs to the flat launch, the longer to the steep one.
  float time = std::sqrt(minimizeTime && shorter > 0 ? shorter : longer);
  velocity = GetVelocity(startPosition, targetPosition, time, resistance);
  return true;
}

Vector2 CalculateLeadTargetPoint(Vector2 shooter, float bulletSpeed, Vector2 target, Vector2 targetVelocity) {
  Vector2 way = target - shooter;
  Math::QuadraticEquation meeting{targetVelocity.SquaredLength() - bulletSpeed * bulletSpeed,
                                  2 * Dot(way, targetVelocity), way.SquaredLength()};
  // For a bullet faster than the target, a is negative and this root is the positive time. A
  // resting target 10 away and a speed of 5 give a = -25, b = 0, c = 100 and a time of 2.
  return target + targetVelocity * ((-meeting.b - std::sqrt(Math::Descriminant(meeting))) / (2 * meeting.a));
}

}  // namespace Utils::Physics
