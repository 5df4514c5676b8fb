/*
 * Keeps two floats in order and draws values between them. The constructors sort the ends, and the
 * operators build their results through them, so a negative factor cannot turn a range around.
 * Code that writes the public fields directly must keep the order itself.
 */
#pragma once
#include <utility>

#include "runtime/math/Random.h"
#include "runtime/object/Fields.h"

// A range to draw from. Its lower end is never above the upper one.
struct RangedFloat {
  float minValue = 0, maxValue = 0;
  RECORD(minValue, maxValue)

  RangedFloat() = default;
  RangedFloat(float bothMinMax) : RangedFloat(bothMinMax, bothMinMax) {}
  RangedFloat(float min, float max) : minValue(std::min(min, max)), maxValue(std::max(min, max)) {}
  RangedFloat(std::pair<float, float> ends) : RangedFloat(ends.first, ends.second) {}

  float MinValue() const { return minValue; }
  float MaxValue() const { return maxValue; }
  float Random() const { return ::Random::Shared().Range(minValue, maxValue); }
  float RangeLength() const { return maxValue - minValue; }
  float Middle() const { return (maxValue + minValue) * 0.5f; }
  float Avg() const { return minValue + RangeLength() * 0.5f; }

  void Clamp(float min, float max) {
    // Sorting the bounds first meets the demand of std::clamp that the lower one is not above the
    // upper: 2 to 9 clamped with (5, 3) becomes 3 to 5.
    RangedFloat bounds(min, max);
    minValue = std::clamp(minValue, bounds.minValue, bounds.maxValue);
    maxValue = std::clamp(maxValue, bounds.minValue, bounds.maxValue);
  }
  void ClampToInt() {
    // Cuts towards zero: -1.7 to 2.7 becomes -1 to 2.
    minValue = std::trunc(minValue);
    maxValue = std::trunc(maxValue);
  }

  RangedFloat operator*(float factor) const { return {minValue * factor, maxValue * factor}; }
  RangedFloat operator/(float divisor) const { return {minValue / divisor, maxValue / divisor}; }
  RangedFloat operator+(float more) const { return {minValue + more, maxValue + more}; }
  RangedFloat operator-(float less) const { return {minValue - less, maxValue - less}; }
  bool operator==(const RangedFloat&) const = default;
};
