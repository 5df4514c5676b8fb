/*
 * Turns seconds into whole milliseconds of ticks, the way that minutes, hours and days take too,
 * and writes spans as clock text.
 */
#include "runtime/calendar/TimeSpan.h"

#include <algorithm>
#include <cmath>

#include "runtime/calendar/ClockPattern.h"

TimeSpan TimeSpan::FromSeconds(double seconds) {
  // The bound keeps the ticks within 64 bits, even once they are added to a date.
  constexpr double longest = 10'000 * 366 * 86400.0;
  if (std::isnan(seconds)) return {};
  return {std::llround(std::clamp(seconds, -longest, longest) * 1000) * (ticksPerSecond / 1000)};
}

// The sign is written without a pattern only: minus 90 seconds gives "-00:01:30", but "01:30" by
// "mm:ss".
std::string TimeSpan::ToText(std::string_view pattern) const {
  TimeSpan length{std::abs(ticks)};
  if (pattern.empty()) return (ticks < 0 ? "-" : "") + length.ToText(Days() ? "d.hh:mm:ss" : "hh:mm:ss");
  return FillClockPattern(
      pattern, {{'d', length.Days()}, {'h', length.Hours()}, {'m', length.Minutes()}, {'s', length.Seconds()}});
}
