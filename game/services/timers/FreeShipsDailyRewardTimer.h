#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// The wait for the next free reward of the ship shop.
class FreeShipsDailyRewardTimer : public Timer {
  FIELDS(FreeShipsDailyRewardTimer, Timer)

 public:
  void OnCompleteAction() override {}
};
}  // namespace Logic::Global::Timers
