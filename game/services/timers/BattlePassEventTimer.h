#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// What is left of a battle pass.
class BattlePassEventTimer : public Timer {
  FIELDS(BattlePassEventTimer, Timer)

 public:
  Event<> timerExpired;

  void OnCompleteAction() override { timerExpired(); }
};
}  // namespace Logic::Global::Timers
