/*
 * Gathers the timers, initializes them and drives their ticks from one loop, the first tick coming
 * without a wait.
 */
#include "game/services/timers/TimerManager.h"

#include "runtime/Log.h"

namespace Logic::Global::Timers {

void TimerManager::OnCreated() {
  if (instance && instance.Get() != this) return Destroy(Ref<SceneObject>(object));
  Singleton::OnCreated();
}

void TimerManager::Initialize() {
  timers = GetAllBelow<Timer>();
  for (Ref<Timer> timer : timers) timer->Initialize();
  // Set last, so that whoever sees it finds the timers with their saved dates loaded.
  IsTimersLoaded = true;
}

Routine TimerManager::TickEverySecond() {
  while (true) {
    for (Ref<Timer> timer : timers) Guarded("timer", [&] { timer->Tick(); });
    co_await RealSeconds(1);
  }
}

void TimerManager::ReportMissingTimer() {
  Log::Error("Trying get timer, but it not found. Did you add it component to timers object on init scene?");
}

}  // namespace Logic::Global::Timers
