#pragma once
#include "game/services/timers/Timer.h"

// What rewards that come with time ask of their timer. A missing one is neither valid nor running.
namespace Logic::Global::Timers {
bool IsValid(Ref<Timer> timer);
bool IsRunning(Ref<Timer> timer);
bool IsAbout(const Hashtable& eventArgs, Ref<Timer> timer);
// As IsValid, but without a clock that can be trusted the player is told so.
bool CheckValid(Ref<Timer> timer);
}  // namespace Logic::Global::Timers
