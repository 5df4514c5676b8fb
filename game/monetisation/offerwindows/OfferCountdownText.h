/*
 * Writes a remaining time as digits, turning one day and two hours into 26 hours.
 */
#pragma once
#include "runtime/calendar/TimeSpan.h"
#include "runtime/text/Format.h"

// "26:03:04": the hours don't wrap.
inline std::string OfferCountdownText(TimeSpan left) {
  return Format("{0:D2}:", left.Days() * 24 + left.Hours()) + Format("{0:D2}:{1:D2}", left.Minutes(), left.Seconds());
}
