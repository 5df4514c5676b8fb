#pragma once
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// Least form: the wait for the first gift of the main menu.
class MainMenuGiftTimer : public Timer {
  FIELDS(MainMenuGiftTimer, Timer)
};
}  // namespace Logic::Global::Timers
