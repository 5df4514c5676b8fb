#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// The wait for the next free spin of the fortune wheel.
class FortuneWheelTimer : public Timer {
  FIELDS(FortuneWheelTimer, Timer)

 public:
  void OnCompleteAction() override {}
};
}  // namespace Logic::Global::Timers
