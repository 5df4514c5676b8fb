#pragma once
#include "runtime/calendar/DateTime.h"
#include "runtime/text/Format.h"

// Moments and spans as milliseconds; those of a moment count from the start of 1970 in UTC.

inline int64_t ToLong(TimeSpan timeSpan) { return timeSpan.ticks / (TimeSpan::ticksPerSecond / 1000); }
inline int64_t ToLong(std::optional<TimeSpan> timeSpan) { return timeSpan ? ToLong(*timeSpan) : -1; }
inline TimeSpan ToTimeSpan(int64_t milliseconds) {
  return TimeSpan::FromSeconds(static_cast<double>(milliseconds) / 1000);
}

inline int64_t ToLong(DateTime dateTime) {
  return ToLong(dateTime.ToUtc() - DateTime()) - ToLong(DateTime::FromUnixSeconds(0) - DateTime());
}
// In local time.
inline DateTime ToDatetime(int64_t milliseconds) {
  return (DateTime::FromUnixSeconds(0) + ToTimeSpan(milliseconds)).ToLocal();
}

inline std::string CustomFormat_ddMMyyyy_HHmmss(DateTime dateTime) { return dateTime.ToText("dd/MM/yyyy HH:mm:ss"); }
inline std::string CustomFormat_mmss(TimeSpan timeSpan) {
  return Format("{0:00}:{1:00}", timeSpan.Minutes(), timeSpan.Seconds());
}
