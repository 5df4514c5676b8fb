/*
 * Tells the time and the zone's offset from the system, or from what Set and SetZone put in their
 * place until Reset.
 */
#include "runtime/calendar/Calendar.h"

#include <algorithm>
#include <chrono>
#include <ctime>

#include "runtime/time/Time.h"

namespace {
std::optional<DateTime> setMoment;
double realTimeWhenSet = 0;
std::optional<TimeSpan> setZone;
}  // namespace

DateTime Calendar::UtcNow() {
  // A set clock doesn't stand still: it goes on with Time::real from the moment it was set.
  if (setMoment) return setMoment->AddSeconds(Time::real - realTimeWhenSet);
  return DateTime::FromUnixSeconds(
      std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count());
}

TimeSpan Calendar::OffsetAt(DateTime utc) {
  if (setZone) return *setZone;
  auto instant = static_cast<std::time_t>(DateTime(utc.Ticks(), DateKind::Utc).UnixSeconds());
  std::tm local{};
  tzset();  // the player may have travelled since the last call
  localtime_r(&instant, &local);
  return TimeSpan::FromSeconds(static_cast<double>(local.tm_gmtoff));
}

// One of the two is in winter, on either half of the earth.
TimeSpan Calendar::BaseOffset() {
  // Summer time adds to the offset, so the smaller is the base: of one and two hours, one.
  return std::min(OffsetAt(DateTime(Now().Year(), 1, 1)), OffsetAt(DateTime(Now().Year(), 7, 1)));
}

// Moves a moment later than latest back to it, and tells whether it had to.
bool Calendar::BringBack(DateTime& saved, DateTime latest) {
  if (saved <= latest) return false;
  saved = latest;
  return true;
}

void Calendar::Set(DateTime now) {
  setMoment = now.ToUtc();
  realTimeWhenSet = Time::real;
}

void Calendar::SetZone(TimeSpan offset) { setZone = offset; }

void Calendar::Reset() {
  setMoment.reset();
  setZone.reset();
}
