#pragma once
#include "runtime/time/Time.h"

// A price takes no taps while it rests: it has come under a finger that was tapping at something else, or has just been
// paid. It rests no longer than a player needs to see it, so whoever means it meets no dead button.
class TapRest {
 public:
  static constexpr float doubleTap = 0.25f, newMeaning = 0.4f, newSight = 0.6f;
  static constexpr float dear = 0.9f;  // jewels and tickets, where he is still tapping or shooting
  static constexpr float newScene = 1.2f;

  // The loading picture has gone, at which one taps slowly: all prices rest.
  static void BeginWithScene() { sceneSeen = Time::real; }

  void Begin(float seconds) {
    end = Time::real + seconds;
    isNew = false;
  }
  void ComeIntoSight(float secondsUntilSeen = 0) {
    Begin(secondsUntilSeen + newSight);
    isNew = true;
  }
  bool IsOver() const { return Time::real >= end && Time::real >= sceneSeen + newScene; }
  // Who taps at what he can't have seen yet taps on at what was there before, and does so until he pauses.
  bool TakesTap() {
    if (IsOver()) return true;
    if (Time::real < sceneSeen + newScene) BeginWithScene();
    if (isNew) ComeIntoSight();
    return false;
  }

 private:
  static inline double sceneSeen = -newScene;

  double end = 0;
  bool isNew = false;
};
