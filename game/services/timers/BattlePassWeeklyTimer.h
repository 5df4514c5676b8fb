#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// What is left of a battle pass's week.
class BattlePassWeeklyTimer : public Timer {
  FIELDS(BattlePassWeeklyTimer, Timer)

 public:
  Event<> timerExpired;

  void OnCompleteAction() override { timerExpired(); }
};
}  // namespace Logic::Global::Timers
