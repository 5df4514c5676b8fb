#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// The wait for a ticket to the endless mode.
class EndlessTicketsTimer : public Timer {
  FIELDS(EndlessTicketsTimer, Timer)

 public:
  void OnCompleteAction() override {}
};
}  // namespace Logic::Global::Timers
