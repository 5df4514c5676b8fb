/*
 * Draws x and y independently, so points spread over the whole rectangle even when both axes share
 * one range; opposite corners may come in any order, as each axis sorts its ends.
 */
#pragma once
#include "game/core/values/RangedFloat.h"

// A rectangle to draw points from: a range for each axis.
struct RangedVector2 {
  RangedFloat x, y;
  RECORD(x, y)

  RangedVector2() = default;
  RangedVector2(Vector2 min, Vector2 max) : x(min.x, max.x), y(min.y, max.y) {}
  RangedVector2(RangedFloat x, RangedFloat y) : x(x), y(y) {}
  RangedVector2(Vector2 componentwise) : x(componentwise.x), y(componentwise.y) {}
  RangedVector2(RangedFloat both) : x(both), y(both) {}
  RangedVector2(float all) : x(all), y(all) {}

  Vector2 Random() const { return {x.Random(), y.Random()}; }
  bool operator==(const RangedVector2&) const = default;
};
