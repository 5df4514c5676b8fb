#pragma once
#include "game/services/timers/GlobalDailyTimer.h"
#include "runtime/calendar/Calendar.h"

namespace Logic::Global::Timers::Controllers {
// The day as the device's clock has it.
class LocalGlobalDailyTimer : public GlobalDailyTimer {
 protected:
  std::string DailyTimerSaveString() const override { return "GlobalDailyTimer_ExpireDateLocal"; }
  DateTime GetCurrentDateTime() const override { return Calendar::Now(); }
};
}  // namespace Logic::Global::Timers::Controllers
