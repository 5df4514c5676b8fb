#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

// The arc on which a stickman shoots. To the left a negative angle is an elevation, and the power is negative too.
class BallisticAim {
 public:
  float minShotDelay = 3, maxShotDelay = 5;
  float time_between_shots = 0;  // as drawn for the present shot
  float angle = 0, previousAngle = 0;
  float power = 0;     // the speed that carries a point to the target under plain gravity
  float distance = 0;  // how far the string is drawn for it
  double startTime = 0;
  double pauseBegan = 0;  // 0: since then he has shot
  Vector2 force;
  float x = 0, y = 0, x0 = 0, y0 = 0, xx0 = 0;  // the target, the launch point, and the way between them
  float power1 = 0, power2 = 0;                 // the flight time, squared and plain

  void SetLine(Vector2 from, Vector2 to);
  // Between this angle and 25 degrees above the line of sight.
  float DrawAngle(float bound = -30) const;
  float SquaredFlightTime() const;
  void Solve(float squaredFlightTime);
  // A target above the line of the launch has no solution: it is given a flight of one second.
  void SolveWhereReachable();

  // The body of any stickman of the player; none without one.
  static std::optional<Vector2> PickPlayerTarget();
  static float Simplified(float delay);  // longer in a level that has been made easier
  // Whom a dance has kept from his shot doesn't begin the whole pause anew, or he would never shoot between two tunes.
  float PauseBeforeShot(float drawn);
  static bool IsInView(Vector2 place);
};

}  // namespace Logic::Character
