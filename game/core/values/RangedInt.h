/*
 * Keeps two whole numbers in order, as a range to draw from or as a condition to test with
 * Contains. As the constructors sort the ends, results of the operators are in order too, even
 * after a negative factor. Direct writes to the fields skip that sorting.
 */
#pragma once
#include <climits>
#include <utility>

#include "runtime/math/Random.h"
#include "runtime/object/Fields.h"

// A range of whole numbers, both ends included. Its lower end is never above the upper one.
struct RangedInt {
  int minValue = 0, maxValue = 0;
  RECORD(minValue, maxValue)

  RangedInt() = default;
  RangedInt(int bothMinMax) : RangedInt(bothMinMax, bothMinMax) {}
  RangedInt(int min, int max) : minValue(std::min(min, max)), maxValue(std::max(min, max)) {}
  RangedInt(std::pair<int, int> ends) : RangedInt(ends.first, ends.second) {}

  // Open-ended conditions, asked with Contains.
  static RangedInt LessThan(int value) { return {INT_MIN, value - 1}; }
  // Both ends are included, so GreaterThan(5) starts at 6. The value must be below INT_MAX, or the
  // sum overflows.
  static RangedInt GreaterThan(int value) { return {value + 1, INT_MAX}; }
  static RangedInt LessOrEquals(int value) { return {INT_MIN, value}; }
  static RangedInt GreaterOrEquals(int value) { return {value, INT_MAX}; }

  int MinValue() const { return minValue; }
  int MaxValue() const { return maxValue; }
  // The upper end of Range is excluded, hence the 1 added: for 1 to 6 it draws from 1 up to but
  // not including 7.
  int Random() const { return ::Random::Shared().Range(minValue, maxValue + 1); }
  // This is one less than the count of values: 5 for 1 to 6.
  int RangeLength() const { return maxValue - minValue; }
  float Middle() const { return static_cast<float>(minValue + maxValue) * 0.5f; }
  float Avg() const { return static_cast<float>(RangeLength()) * 0.5f + static_cast<float>(minValue); }
  bool Contains(int value) const { return minValue <= value && value <= maxValue; }

  void Clamp(int min, int max) {
    RangedInt bounds(min, max);
    // A range wholly outside shrinks to the nearest bound: 1 to 3 clamped to 5 and 9 becomes 5 to
    // 5.
    minValue = std::clamp(minValue, bounds.minValue, bounds.maxValue);
    maxValue = std::clamp(maxValue, bounds.minValue, bounds.maxValue);
  }

  RangedInt operator*(int factor) const { return {minValue * factor, maxValue * factor}; }
  RangedInt operator/(int divisor) const {
    // A zero divisor gives 0 to 0. Otherwise fractions are cut: 3 to 7 divided by 2 is 1 to 3.
    return divisor ? RangedInt(minValue / divisor, maxValue / divisor) : RangedInt();
  }
  RangedInt operator+(int more) const { return {minValue + more, maxValue + more}; }
  RangedInt operator-(int less) const { return {minValue - less, maxValue - less}; }
  bool operator==(const RangedInt&) const = default;
};
