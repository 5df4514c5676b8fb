/*
 * Does the arithmetic of GameTimer by turning its parts into one number of seconds and splitting
 * that again. Every change goes through the first AddTime, which limits the total and keeps the
 * parts in range.
 */
#include "game/data/records/offers/GameTimer.h"

#include <climits>

#include "runtime/calendar/TimeSpan.h"
#include "runtime/text/Format.h"

namespace {
// Works in 64 bits because an int of seconds overflows after 24855 days.
int64_t InSeconds(int64_t days, int64_t hours, int64_t minutes, int64_t seconds) {
  return ((days * 24 + hours) * 60 + minutes) * 60 + seconds;
}
}  // namespace

void GameTimer::AddTime(int days, int hours, int minutes, int seconds) {
  // Adding whole totals lets signs mix: 1 minute plus -5 seconds gives 55 seconds.
  int64_t sum = InSeconds(innerDays, innerHours, innerMinutes, innerSeconds) + InSeconds(days, hours, minutes, seconds);
  auto total = static_cast<int>(std::clamp<int64_t>(sum, 0, INT_MAX));
  // 90061 seconds split into 1 day, 1 hour, 1 minute and 1 second.
  innerSeconds = total % 60;
  innerMinutes = total / 60 % 60;
  innerHours = total / 3600 % 24;
  innerDays = total / 86400;
}

void GameTimer::AddTime(const TimeSpan& timeSpan) {
  // Limited before the cast, since converting a double outside the range of int is undefined.
  // Fractions of a second are dropped.
  AddTime(0, 0, 0, static_cast<int>(std::clamp<double>(timeSpan.TotalSeconds(), INT_MIN, INT_MAX)));
}

int GameTimer::TotalSeconds() const {
  // The cast loses nothing once AddTime has limited the parts.
  return static_cast<int>(InSeconds(innerDays, innerHours, innerMinutes, innerSeconds));
}

std::string GameTimer::ToStringWithoutDate() const {
  // D2 is a minimum width, so 100 hours show all three digits.
  return Format("{0:D2}:{1:D2}:{2:D2}", innerHours + 24 * innerDays, innerMinutes, innerSeconds);
}

std::string GameTimer::ToString() const {
  return Format("[D:H:M:S] => {0:D2}:{1:D2}:{2:D2}:{3:D2}", innerDays, innerHours, innerMinutes, innerSeconds);
}
