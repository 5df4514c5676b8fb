#pragma once
#include "runtime/physics/joints/Joint.h"

// The limits of a joint in their order, and where it rests between them.
struct SortedLimits {
  static constexpr float farthest = 1e6f;

  // The solver would end the program at a limit that is no number; such a one limits nothing.
  explicit SortedLimits(const JointLimits& limits)
      : lower(std::clamp(std::min(limits.lower, limits.upper), -farthest, farthest)),
        upper(std::clamp(std::max(limits.lower, limits.upper), -farthest, farthest)) {
    if (!std::isnan(limits.lower + limits.upper)) return;
    lower = -farthest;
    upper = farthest;
  }

  // A joint that is pressed on its limit rests on it or a trace before it.
  LimitState At(float value, float near) const {
    bool low = value <= lower + near, high = value >= upper - near;
    return low && high ? LimitState::Both : low ? LimitState::Lower : high ? LimitState::Upper : LimitState::Free;
  }
  // Code waits for "at the limit" and for "beyond the limit"; a joint that rests there is both.
  float Read(float value, float near) const {
    LimitState state = At(value, near);
    if (state == LimitState::Lower) return std::min(value, lower - 0.01f);
    if (state == LimitState::Upper) return std::max(value, upper + 0.01f);
    return value;
  }
  float lower, upper;
};
