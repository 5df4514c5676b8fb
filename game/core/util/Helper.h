#pragma once
#include "runtime/math/Vector.h"

// Small questions that many parts of the game ask.
class Helper {
 public:
  // Around the player's weapon, from the left edge of the view on. Without a weapon there is no zone.
  static bool IsPointInPlayerZone(Vector2 point);
};
