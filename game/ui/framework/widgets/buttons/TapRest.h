#pragma once
#include <algorithm>

#include "runtime/time/Time.h"

// A price takes no taps while it rests: it has come under a finger that was tapping at something else, or has just been
// paid. It rests no longer than a player needs to see it, so whoever means it meets no dead button.
class TapRest {
 public:
  static constexpr float doubleTap = 0.25f, newMeaning = 0.4f, newSight = 0.6f;
  static constexpr float dear = 0.9f;  // jewels and tickets, where he is still tapping or shooting
  static constexpr float newScene = 1.2f;

  // The loading picture has gone, at which one taps slowly: all prices rest.
  static void BeginWithScene() { scene.ComeIntoSight(newScene); }

  void Begin(float seconds) { own = {Time::real + seconds, 0, 0}; }
  void ComeIntoSight(float secondsUntilSeen = 0) { own.ComeIntoSight(newSight, secondsUntilSeen); }
  bool IsOver() const { return Time::real >= std::max(own.end, scene.end); }
  bool TakesTap() {
    if (IsOver()) return true;
    for (Span* span : {&own, &scene}) span->Renew();
    return false;
  }

 private:
  // Who taps at what he can't have seen yet taps on at what was there before, until he pauses. But after three seconds
  // he means what he sees.
  struct Span {
    double end, latestEnd;
    float pause;

    void ComeIntoSight(float seconds, float secondsUntilSeen = 0) {
      pause = seconds;
      end = Time::real + secondsUntilSeen + pause;
      latestEnd = Time::real + 3;
    }
    void Renew() {
      if (Time::real < end) end = std::max(end, std::min(Time::real + pause, latestEnd));
    }
  };
  static inline Span scene{};
  Span own{};
};
