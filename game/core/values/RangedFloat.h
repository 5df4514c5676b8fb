#pragma once
#include <utility>

#include "runtime/math/Random.h"
#include "runtime/object/Fields.h"

// A range to draw from. Its lower end is never above the upper one.
struct RangedFloat {
  float _minValue = 0, _maxValue = 0;
  RECORD(_minValue, _maxValue)

  RangedFloat() = default;
  RangedFloat(float bothMinMax) : RangedFloat(bothMinMax, bothMinMax) {}
  RangedFloat(float min, float max) : _minValue(std::min(min, max)), _maxValue(std::max(min, max)) {}
  RangedFloat(std::pair<float, float> ends) : RangedFloat(ends.first, ends.second) {}

  float MinValue() const { return _minValue; }
  float MaxValue() const { return _maxValue; }
  float Random() const { return ::Random::Shared().Range(_minValue, _maxValue); }
  float RangeLength() const { return _maxValue - _minValue; }
  float Middle() const { return (_maxValue + _minValue) * 0.5f; }
  float Avg() const { return _minValue + RangeLength() * 0.5f; }

  void Clamp(float min, float max) {
    RangedFloat bounds(min, max);
    _minValue = std::clamp(_minValue, bounds._minValue, bounds._maxValue);
    _maxValue = std::clamp(_maxValue, bounds._minValue, bounds._maxValue);
  }
  void ClampToInt() {
    _minValue = std::trunc(_minValue);
    _maxValue = std::trunc(_maxValue);
  }

  RangedFloat operator*(float factor) const { return {_minValue * factor, _maxValue * factor}; }
  RangedFloat operator/(float divisor) const { return {_minValue / divisor, _maxValue / divisor}; }
  RangedFloat operator+(float more) const { return {_minValue + more, _maxValue + more}; }
  RangedFloat operator-(float less) const { return {_minValue - less, _maxValue - less}; }
  bool operator==(const RangedFloat&) const = default;
};
