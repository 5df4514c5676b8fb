#pragma once
#include "runtime/calendar/DateTime.h"

// The device's date, time and zone, or those that a test has set.
class Calendar {
 public:
  static DateTime Now() { return UtcNow().ToLocal(); }
  static DateTime UtcNow();
  static DateTime Today() { return Now().Date(); }

  // How far the local clock is ahead of UTC at that instant, summer time included.
  static TimeSpan OffsetAt(DateTime utc);
  // The same without summer time.
  static TimeSpan BaseOffset();

  // A moment that was saved while the clock was ahead lies further off than it can be: whoever counts from it, or down
  // to it, would wait until that date. Brings such a one back to the latest that is possible, and says whether it had
  // to. The clock may be set right at any time, so ask before each use.
  static bool BringBack(DateTime& saved, DateTime latest = Now());

  // From here on the calendar goes with the frames' real time. A time that is not in UTC is taken as local.
  static void Set(DateTime now);
  static void Move(TimeSpan span) { Set(UtcNow() + span); }
  static void SetZone(TimeSpan offset);
  // Back to the device's own.
  static void Reset();
};
