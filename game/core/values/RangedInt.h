#pragma once
#include <climits>
#include <utility>

#include "runtime/math/Random.h"
#include "runtime/object/Fields.h"

// A range of whole numbers, both ends included. Its lower end is never above the upper one.
struct RangedInt {
  int _minValue = 0, _maxValue = 0;
  RECORD(_minValue, _maxValue)

  RangedInt() = default;
  RangedInt(int bothMinMax) : RangedInt(bothMinMax, bothMinMax) {}
  RangedInt(int min, int max) : _minValue(std::min(min, max)), _maxValue(std::max(min, max)) {}
  RangedInt(std::pair<int, int> ends) : RangedInt(ends.first, ends.second) {}

  // Open-ended conditions, asked with Contains.
  static RangedInt LessThan(int value) { return {INT_MIN, value - 1}; }
  static RangedInt GreaterThan(int value) { return {value + 1, INT_MAX}; }
  static RangedInt LessOrEquals(int value) { return {INT_MIN, value}; }
  static RangedInt GreaterOrEquals(int value) { return {value, INT_MAX}; }

  int MinValue() const { return _minValue; }
  int MaxValue() const { return _maxValue; }
  int Random() const { return ::Random::Shared().Range(_minValue, _maxValue + 1); }
  int RangeLength() const { return _maxValue - _minValue; }
  float Middle() const { return static_cast<float>(_minValue + _maxValue) * 0.5f; }
  float Avg() const { return static_cast<float>(RangeLength()) * 0.5f + static_cast<float>(_minValue); }
  bool Contains(int value) const { return _minValue <= value && value <= _maxValue; }

  void Clamp(int min, int max) {
    RangedInt bounds(min, max);
    _minValue = std::clamp(_minValue, bounds._minValue, bounds._maxValue);
    _maxValue = std::clamp(_maxValue, bounds._minValue, bounds._maxValue);
  }

  RangedInt operator*(int factor) const { return {_minValue * factor, _maxValue * factor}; }
  RangedInt operator/(int divisor) const {
    return divisor ? RangedInt(_minValue / divisor, _maxValue / divisor) : RangedInt();
  }
  RangedInt operator+(int more) const { return {_minValue + more, _maxValue + more}; }
  RangedInt operator-(int less) const { return {_minValue - less, _maxValue - less}; }
  bool operator==(const RangedInt&) const = default;
};
