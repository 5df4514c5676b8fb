#pragma once
#include "runtime/time/Time.h"

// A price takes no taps while it rests: it has come under a finger that was tapping at something else, or has just been
// paid. It rests no longer than a player needs to see it, so whoever means it meets no dead button.
class TapRest {
 public:
  static constexpr float doubleTap = 0.25f, newMeaning = 0.4f, newSight = 0.7f;
  static constexpr float dear = 0.9f;  // jewels and tickets, where he is still tapping or shooting

  void Begin(float seconds) { end = Time::real + seconds; }
  bool IsOver() const { return Time::real >= end; }

 private:
  double end = 0;
};
