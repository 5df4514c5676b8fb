#pragma once
#include "runtime/time/Tween.h"

namespace Utils::TweenUtils {
// Hands on the values from 0 to 1.
inline Tween Interpolate(std::function<void(float)> interpolatedSetter, float duration) {
  return Tween::Make(nullptr, duration, std::move(interpolatedSetter));
}
}  // namespace Utils::TweenUtils
