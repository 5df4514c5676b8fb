#pragma once
#include "game/core/util/Singleton.h"

// Least form: today's reward is never taken, so there is nothing to wait for.
class DailyRewardManager : public Singleton<DailyRewardManager> {
  FIELDS(DailyRewardManager, Singleton)

 public:
  std::string GetDailyTimer() { return ""; }
};
