#pragma once
#include <optional>

#include "runtime/calendar/TimeSpan.h"
#include "runtime/object/Enum.h"

ENUM(DateKind, Unspecified, Utc, Local)
ENUM(Weekday, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday)

// What a calendar and a clock show, from the year 1 to 9999; sums stop at those ends. Comparing and subtracting go by
// what is shown and ignore the kind. Calendar tells which one it is now.
class DateTime {
 public:
  DateTime() = default;  // the earliest
  explicit DateTime(int64_t ticks, DateKind kind = DateKind::Unspecified);
  // Throws when there is no such day or time.
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
           DateKind kind = DateKind::Unspecified);
  static DateTime Latest();
  static DateTime FromUnixSeconds(double seconds);  // in UTC
  static int DaysInMonth(int year, int month);

  int64_t Ticks() const { return ticks; }
  DateKind Kind() const { return kind; }
  int Year() const;
  int Month() const;
  int Day() const;
  int Hour() const { return TimeOfDay().Hours(); }
  int Minute() const { return TimeOfDay().Minutes(); }
  int Second() const { return TimeOfDay().Seconds(); }
  int DayOfYear() const;  // from 1
  Weekday DayOfWeek() const;
  TimeSpan TimeOfDay() const { return {ticks % TimeSpan::ticksPerDay}; }
  DateTime Date() const { return *this - TimeOfDay(); }  // the midnight before it
  double UnixSeconds() const;

  DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }
  DateTime AddMinutes(double minutes) const { return *this + TimeSpan::FromMinutes(minutes); }
  DateTime AddHours(double hours) const { return *this + TimeSpan::FromHours(hours); }
  DateTime AddDays(double days) const { return *this + TimeSpan::FromDays(days); }
  DateTime AddMonths(int months) const;  // a month back from 31 March is the last of February
  // How many midnights lie between the two; negative when the other is the earlier one.
  int DaysUntil(DateTime other) const { return (other.Date() - Date()).Days(); }

  // One of no kind is taken to be of the other kind.
  DateTime ToUtc() const;
  DateTime ToLocal() const;

  // The stored form: the ticks in the low 62 bits, the kind in the top two. A local time is kept as its UTC ticks, and
  // so stays the same instant in another zone.
  int64_t ToBinary() const;
  static std::optional<DateTime> FromBinary(int64_t binary);
  std::string ToStored() const;  // that number in decimal digits
  static std::optional<DateTime> FromStored(std::string_view text);

  // By a pattern of y, M, d, H, h, m and s, such as "yyyy-MM-dd"; without one "MM/dd/yyyy HH:mm:ss".
  std::string ToText(std::string_view pattern = {}) const;
  // Reads "MM/dd/yyyy" and "yyyy-MM-dd", each with or without "HH:mm" or "HH:mm:ss".
  static std::optional<DateTime> Parse(std::string_view text);

  bool operator==(const DateTime& other) const { return ticks == other.ticks; }
  std::strong_ordering operator<=>(const DateTime& other) const { return ticks <=> other.ticks; }
  DateTime operator+(TimeSpan span) const { return DateTime(ticks + span.ticks, kind); }
  DateTime operator-(TimeSpan span) const { return DateTime(ticks - span.ticks, kind); }
  TimeSpan operator-(DateTime other) const { return {ticks - other.ticks}; }

 private:
  int64_t ticks = 0;
  DateKind kind = DateKind::Unspecified;
};
