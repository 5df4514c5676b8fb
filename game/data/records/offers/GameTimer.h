/*
 * Stores a duration as days, hours, minutes and seconds. The constructors with arguments and both
 * AddTime forms share one normalising path, while values set through RECORD may need ValidateTimer
 * first.
 */
#pragma once
#include <string>

#include "runtime/object/Fields.h"

class TimeSpan;

// A length of time as offers state it, never below zero. In content: [days, hours, minutes, seconds].
class GameTimer {
 public:
  GameTimer() = default;
  GameTimer(int days, int hours, int minutes, int seconds) { AddTime(days, hours, minutes, seconds); }
  // The last argument is seconds in each constructor, so dropping one shifts the meaning of the
  // first.
  GameTimer(int hours, int minutes, int seconds) : GameTimer(0, hours, minutes, seconds) {}
  GameTimer(int minutes, int seconds) : GameTimer(0, 0, minutes, seconds) {}
  // Explicit, so that a bare number does not silently become a timer.
  explicit GameTimer(int seconds) : GameTimer(0, 0, 0, seconds) {}
  RECORD(innerDays, innerHours, innerMinutes, innerSeconds)

  // Each may be negative.
  void AddTime(int days, int hours, int minutes, int seconds);
  void AddTime(const TimeSpan& timeSpan);
  // Adding nothing still splits the total anew: 90 seconds become 1 minute 30, and a negative
  // total becomes 0.
  void ValidateTimer() { AddTime(0, 0, 0, 0); }

  // Relies on normalised parts: 1 minute with -90 seconds would pass, though its total is below
  // zero.
  bool HasTime() const { return innerDays > 0 || innerHours > 0 || innerMinutes > 0 || innerSeconds > 0; }
  // These four give parts, not totals: 36 hours read as 1 day and 12 hours.
  int Days() const { return innerDays; }
  int Hours() const { return innerHours; }
  int Minutes() const { return innerMinutes; }
  int Seconds() const { return innerSeconds; }
  int TotalSeconds() const;

  std::string ToStringWithoutDate() const;  // "36:00:00"
  std::string ToString() const;

 private:
  int innerDays = 0, innerHours = 0, innerMinutes = 0, innerSeconds = 0;
};
