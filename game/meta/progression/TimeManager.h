#pragma once
#include "game/core/util/Singleton.h"

// When the wheel and the gift were last used, in seconds since the calendar began, by world time. What was never used
// counts from this launch.
class TimeManager : public Singleton<TimeManager> {
  FIELDS(TimeManager, Singleton)

 public:
  double oldWheeFortuneTime = 0, oldGiftTime = 0, oldWheelFortuneAdsButtonTimer = 0;

  static double GetCurrentTime();
  void ResetWheelFortuneTime();
  void ResetGiftTime();

 protected:
  void Initialize() override;
};
