#pragma once
#include "game/core/util/Singleton.h"
#include "game/services/timers/LocalGlobalDailyTimer.h"

namespace Logic::Global::Timers::Controllers {
// Tells the game of the change of the day. One that came while the game was closed is told in its first frame.
class GlobalDailyTimerControl : public Singleton<GlobalDailyTimerControl> {
  FIELDS(GlobalDailyTimerControl, Singleton)

 public:
  static inline Event<bool /*isServerTime*/, int /*daysPassed*/> dailyTimerCompleted;
  static inline Event<bool /*isServerTime*/> dailyTimerTick;

  // What is left of the day; empty before the timer runs.
  static std::string GetLocalFormatDateTime() {
    return instance && instance->localGlobalDailyTimer ? instance->localGlobalDailyTimer->GetFormatDateTime() : "";
  }

  void OnStart() override {
    localGlobalDailyTimer.emplace().Activate(
        this, [] { dailyTimerTick(false); }, [](int days) { dailyTimerCompleted(false, days); });
  }

 private:
  std::optional<LocalGlobalDailyTimer> localGlobalDailyTimer;
};
}  // namespace Logic::Global::Timers::Controllers
