#pragma once
#include "game/core/util/Singleton.h"
#include "game/services/timers/Timer.h"

namespace Logic::Global::Timers {
// Loads the timers on and below its object, and ticks them once a real second, also in pause.
class TimerManager : public Singleton<TimerManager> {
  FIELDS(TimerManager, Singleton)

 public:
  static inline bool IsTimersLoaded = false;

  template <class T>
  Ref<T> GetTimer() const {
    for (Ref<Timer> timer : timers)
      if (T* wanted = dynamic_cast<T*>(timer.Get())) return wanted;
    ReportMissingTimer();
    return nullptr;
  }
  std::vector<Ref<Timer>> GetAllTimers() const { return timers; }

  void OnCreated() override;
  void OnStart() override { StartRoutine(TickEverySecond()); }

 private:
  void Initialize() override;
  Routine TickEverySecond();
  static void ReportMissingTimer();

  std::vector<Ref<Timer>> timers;
};
}  // namespace Logic::Global::Timers
