#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// The wait for the next daily reward.
class DailyRewardTimer : public Timer {
  FIELDS(DailyRewardTimer, Timer)

 public:
  void OnCompleteAction() override {}
};
}  // namespace Logic::Global::Timers
