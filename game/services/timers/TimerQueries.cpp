/*
 * Answers common questions about a timer after testing both the reference and its model, so
 * callers may pass an empty one.
 */
#include "game/services/timers/TimerQueries.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"

namespace Logic::Global::Timers {

bool IsValid(Ref<Timer> timer) { return timer && timer->Model() && timer->Model()->IsValid(); }

bool IsRunning(Ref<Timer> timer) { return timer && timer->Model() && timer->Model()->IsLaunched(); }

// Timer events carry the TimerId as "Id", by which a listener picks out its own timer.
bool IsAbout(const Hashtable& eventArgs, Ref<Timer> timer) {
  return timer && eventArgs.Get<int>("Id") == timer->TimerId();
}

bool CheckValid(Ref<Timer> timer) {
  if (IsValid(timer)) return true;
  // Shown also when the timer or its settings are missing, since IsValid does not tell these cases
  // apart.
  Helper::ShowErrorNotification(LocalizationManager::GetTextByKey("Auth_NetworkRequestFailed"), 3);
  return false;
}

}  // namespace Logic::Global::Timers
