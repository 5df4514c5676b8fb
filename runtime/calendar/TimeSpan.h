#pragma once
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

// A length of time on the calendar, in ticks of 100 nanoseconds. It may be negative.
struct TimeSpan {
  static constexpr int64_t ticksPerSecond = 10'000'000;
  static constexpr int64_t ticksPerMinute = ticksPerSecond * 60;
  static constexpr int64_t ticksPerHour = ticksPerMinute * 60;
  static constexpr int64_t ticksPerDay = ticksPerHour * 24;

  int64_t ticks = 0;

  // To the millisecond; what is longer than the whole calendar is cut to that.
  static TimeSpan FromSeconds(double seconds);
  static TimeSpan FromMinutes(double minutes) { return FromSeconds(minutes * 60); }
  static TimeSpan FromHours(double hours) { return FromSeconds(hours * 3600); }
  static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }

  // Its parts, as a clock shows them.
  int Days() const { return static_cast<int>(ticks / ticksPerDay); }
  int Hours() const { return static_cast<int>(ticks / ticksPerHour % 24); }
  int Minutes() const { return static_cast<int>(ticks / ticksPerMinute % 60); }
  int Seconds() const { return static_cast<int>(ticks / ticksPerSecond % 60); }
  int Milliseconds() const { return static_cast<int>(ticks / (ticksPerSecond / 1000) % 1000); }

  double TotalHours() const { return static_cast<double>(ticks) / ticksPerHour; }
  double TotalSeconds() const { return static_cast<double>(ticks) / ticksPerSecond; }
  double TotalMilliseconds() const { return TotalSeconds() * 1000; }

  // By a pattern of d, h, m and s, such as "hh\\:mm\\:ss"; without one "1.02:03:04", the days only if there are any.
  std::string ToText(std::string_view pattern = {}) const;

  auto operator<=>(const TimeSpan&) const = default;
  TimeSpan operator-() const { return {-ticks}; }
  TimeSpan operator+(TimeSpan other) const { return {ticks + other.ticks}; }
  TimeSpan operator-(TimeSpan other) const { return {ticks - other.ticks}; }
  TimeSpan& operator+=(TimeSpan other) { return *this = *this + other; }
  TimeSpan& operator-=(TimeSpan other) { return *this = *this - other; }
};
