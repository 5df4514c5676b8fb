#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {

// Least form: the timer, by its class.
class DailyRewardTimer : public Timer {
  FIELDS(DailyRewardTimer, Timer)
};

}  // namespace Logic::Global::Timers
