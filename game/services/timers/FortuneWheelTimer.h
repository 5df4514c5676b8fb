#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {

// Least form: the timer, by its class.
class FortuneWheelTimer : public Timer {
  FIELDS(FortuneWheelTimer, Timer)
};

}  // namespace Logic::Global::Timers
