/*
 * Holds a date as one count of ticks from 1 January of the year 1, with its kind beside it, and
 * works out the parts anew whenever they are asked for. std::chrono does the calendar sums:
 * DayOfTicks goes from ticks to a day, TicksOf the other way with a check of every part. The
 * constructor from parts throws where TicksOf finds nothing, while Parse passes the nothing on.
 * Changes between local time and UTC ask Calendar for the offset, and the stored form relies on
 * them.
 */
#include "runtime/calendar/DateTime.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <stdexcept>

#include "runtime/calendar/Calendar.h"
#include "runtime/calendar/ClockPattern.h"
#include "runtime/text/Format.h"

namespace {
// From 1 January of the year 1 to 1 January 1970, where the days of std::chrono begin.
constexpr int daysBefore1970 = 719'162;
// The last tick of 31 December 9999. It is below 2 to the power of 62, which leaves the top two
// bits of a stored number free for the kind.
constexpr int64_t latestTicks = 3'652'059 * TimeSpan::ticksPerDay - 1;
constexpr int kindShift = 62;

// The ticks are not negative, so the division rounds down to the midnight before.
std::chrono::year_month_day DayOfTicks(int64_t ticks) {
  return std::chrono::sys_days(std::chrono::days(ticks / TimeSpan::ticksPerDay - daysBefore1970));
}

std::optional<int64_t> TicksOf(int year, int month, int day, int hour, int minute, int second) {
  auto within = [](int value, int least, int most) { return value >= least && value <= most; };
  // The order counts: the month is known to be good before DaysInMonth is asked about it.
  if (!within(year, 1, 9999) || !within(month, 1, 12) || !within(day, 1, DateTime::DaysInMonth(year, month)) ||
      !within(hour, 0, 23) || !within(minute, 0, 59) || !within(second, 0, 59))
    return std::nullopt;
  int64_t days = std::chrono::sys_days(std::chrono::year(year) / month / day).time_since_epoch().count();
  return (days + daysBefore1970) * TimeSpan::ticksPerDay +
         (hour * 3600 + minute * 60 + second) * TimeSpan::ticksPerSecond;
}
}  // namespace

// Sums and differences come through here too, so this clamp is what stops them at the ends of the
// calendar.
DateTime::DateTime(int64_t ticks, DateKind kind) : ticks(std::clamp<int64_t>(ticks, 0, latestTicks)), kind(kind) {}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, DateKind kind) : kind(kind) {
  std::optional<int64_t> found = TicksOf(year, month, day, hour, minute, second);
  if (!found)
    throw std::out_of_range(FormatFixed("no date {0}-{1}-{2} {3}:{4}:{5}", year, month, day, hour, minute, second));
  ticks = *found;
}

DateTime DateTime::Latest() { return DateTime(latestTicks); }

DateTime DateTime::FromUnixSeconds(double seconds) {
  return DateTime(daysBefore1970 * TimeSpan::ticksPerDay, DateKind::Utc).AddSeconds(seconds);
}
// Subtracting ignores the kind, so a local time has to become UTC first or the result would be off
// by the zone.
double DateTime::UnixSeconds() const { return (ToUtc() - FromUnixSeconds(0)).TotalSeconds(); }

int DateTime::DaysInMonth(int year, int month) {
  return static_cast<unsigned>((std::chrono::year(year) / month / std::chrono::last).day());
}

int DateTime::Year() const { return static_cast<int>(DayOfTicks(ticks).year()); }
int DateTime::Month() const { return static_cast<unsigned>(DayOfTicks(ticks).month()); }
int DateTime::Day() const { return static_cast<unsigned>(DayOfTicks(ticks).day()); }
int DateTime::DayOfYear() const { return DateTime(Year(), 1, 1).DaysUntil(*this) + 1; }
// The calendar begins on a Monday.
Weekday DateTime::DayOfWeek() const { return static_cast<Weekday>((ticks / TimeSpan::ticksPerDay + 1) % 7); }

// Counts months from a year 0, so that 12 is January of the year 1 and the upper bound December
// 9999. From 31 March 2023 one month back is 24277: the year 2023, remainder 1, so February, and
// the day is cut from 31 to 28. The sum is made in 64 bits, as a large number of months would
// overflow an int.
DateTime DateTime::AddMonths(int months) const {
  int64_t count = std::clamp<int64_t>(int64_t{months} + Year() * 12 + Month() - 1, 12, 9999 * 12 + 11);
  int year = static_cast<int>(count / 12), month = static_cast<int>(count % 12) + 1;
  return DateTime(year, month, std::min(Day(), DaysInMonth(year, month)), 0, 0, 0, kind) + TimeOfDay();
}

// The offset is known for an instant only, so it is asked for twice: the first answer tells the instant nearly enough.
DateTime DateTime::ToUtc() const {
  if (kind == DateKind::Utc) return *this;
  // Marked as UTC, so that the differences below carry that kind. Where the clock is two hours
  // ahead, 12:00 asks for the offset at 12:00, then at 10:00, and becomes 10:00 UTC.
  DateTime shown(ticks, DateKind::Utc);
  return shown - Calendar::OffsetAt(shown - Calendar::OffsetAt(shown));
}

DateTime DateTime::ToLocal() const {
  if (kind == DateKind::Local) return *this;
  // The sum keeps the kind of its left side, so that side is already marked as local, while the
  // offset is asked for the same ticks as UTC.
  return DateTime(ticks, DateKind::Local) + Calendar::OffsetAt(DateTime(ticks, DateKind::Utc));
}

// The kind Local sets the top bit, so a stored local time is a negative number.
int64_t DateTime::ToBinary() const {
  return (kind == DateKind::Local ? ToUtc().ticks : ticks) | static_cast<int64_t>(kind) << kindShift;
}

// Gives nothing for ticks past the year 9999, which the constructor would otherwise quietly cut to
// the latest date.
std::optional<DateTime> DateTime::FromBinary(int64_t binary) {
  int64_t ticks = binary & ((int64_t{1} << kindShift) - 1);
  if (ticks > latestTicks) return std::nullopt;
  // Asked before the shift below, which would carry the sign along and yield a negative number
  // instead of a kind.
  if (binary < 0) return DateTime(ticks, DateKind::Utc).ToLocal();
  return DateTime(ticks, static_cast<DateKind>(binary >> kindShift));
}

std::string DateTime::ToStored() const { return std::to_string(ToBinary()); }

std::optional<DateTime> DateTime::FromStored(std::string_view text) {
  std::optional<int64_t> binary = ParseInt64(text);
  return binary ? FromBinary(*binary) : std::nullopt;
}

std::string DateTime::ToText(std::string_view pattern) const {
  // The hour on a clock of twelve: 0 and 12 both give 12, and 13 gives 1.
  return FillClockPattern(pattern.empty() ? "MM/dd/yyyy HH:mm:ss" : pattern, {{'y', Year()},
                                                                              {'M', Month()},
                                                                              {'d', Day()},
                                                                              {'H', Hour()},
                                                                              {'h', (Hour() + 11) % 12 + 1},
                                                                              {'m', Minute()},
                                                                              {'s', Second()}});
}

// The result is of no kind. Text that goes on after the date or time is refused, as is a day that
// does not exist.
std::optional<DateTime> DateTime::Parse(std::string_view text) {
  std::string whole(text);
  int year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0, dateEnd = 0, timeEnd = 0;
  // For "2024-05-17" the first form reads 20 as the month and fails at the slash; the second then
  // writes all three parts afresh.
  if (std::sscanf(whole.c_str(), "%2d/%2d/%4d%n", &month, &day, &year, &dateEnd) != 3 &&
      std::sscanf(whole.c_str(), "%4d-%2d-%2d%n", &year, &month, &day, &dateEnd) != 3)
    return std::nullopt;
  // The end is noted after the minutes and again after the seconds, so either may be the last.
  // "2024-05-17 08:30" gives 10 and 6, together its 16 characters; a colon left hanging after it
  // would make the sum too small. Without a time the end stays 0.
  std::sscanf(whole.c_str() + dateEnd, "%*1[ T]%2d:%2d%n:%2d%n", &hour, &minute, &timeEnd, &second, &timeEnd);
  std::optional<int64_t> ticks = TicksOf(year, month, day, hour, minute, second);
  if (!ticks || static_cast<size_t>(dateEnd + timeEnd) != whole.size()) return std::nullopt;
  return DateTime(*ticks);
}
