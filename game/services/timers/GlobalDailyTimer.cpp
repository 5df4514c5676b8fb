/*
 * Keeps the date of the next midnight in the saved values and compares it with the clock every
 * second. Activate sets the callbacks before it starts the loop, whose first pass runs without a
 * wait and so finds a midnight that went by while the game was closed.
 */
#include "game/services/timers/GlobalDailyTimer.h"

#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Global::Timers::Controllers {

void GlobalDailyTimer::Activate(Ref<Component> host, std::function<void()> onTick,
                                std::function<void(int)> onComplete) {
  mono = host;
  dailyTimerTick = std::move(onTick);
  dailyTimerCompleted = std::move(onComplete);
  CheckTimer();
}

void GlobalDailyTimer::CheckTimer() {
  std::optional<DateTime> stored = DateTime::FromStored(Saved::GetText(DailyTimerSaveString()));
  if (stored)
    expireDate = *stored;
  else
    SetExpireDate();
  // Stopped first, so that a second Activate does not leave two loops running.
  checking.Stop();
  checking = mono->StartRoutine(CheckEverySecond());
}

Routine GlobalDailyTimer::CheckEverySecond() {
  while (true) {
    if (GetCurrentDateTime() >= expireDate) OnTimerCompleted();
    // An expiry lies no further off than the next midnight, which is therefore the limit given
    // here.
    if (Calendar::BringBack(expireDate, NextMidnight())) SetExpireDate();
    if (dailyTimerTick) Guarded("daily timer", dailyTimerTick);
    co_await RealSeconds(1);
  }
}

void GlobalDailyTimer::OnTimerCompleted() {
  // Eight hours past the expiry is 0 whole days and gives 1; two days and eight hours give 3.
  int days = (GetCurrentDateTime() - expireDate).Days() + 1;
  if (dailyTimerCompleted) Guarded("daily timer", [&] { dailyTimerCompleted(days); });
  SetExpireDate();
}

DateTime GlobalDailyTimer::NextMidnight() const { return GetCurrentDateTime().Date().AddSeconds(SecondsInDay); }

void GlobalDailyTimer::SetExpireDate() {
  expireDate = NextMidnight();
  Saved::SetText(DailyTimerSaveString(), expireDate.ToStored());
}

std::string GlobalDailyTimer::GetFormatDateTime() const {
  // An overdue date shows as "00:00:00", not as a negative time.
  TimeSpan left = std::max(expireDate - GetCurrentDateTime(), TimeSpan());
  return Format("{0:D2}:{1:D2}:{2:D2}", left.Hours(), left.Minutes(), left.Seconds());
}

}  // namespace Logic::Global::Timers::Controllers
