#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// The wait for the first gift of the main menu.
class MainMenuGiftTimer : public Timer {
  FIELDS(MainMenuGiftTimer, Timer)

 public:
  void OnCompleteAction() override {}
};
}  // namespace Logic::Global::Timers
