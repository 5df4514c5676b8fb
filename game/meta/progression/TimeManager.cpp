/*
 * Keeps the moments of last use both as text in saved storage, so that they outlast a run, and as
 * seconds in the fields: Initialize reads the text, and a reset writes the present moment to both.
 */
#include "game/meta/progression/TimeManager.h"

#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace {
constexpr const char* wheelFortuneString = "WheelFortuneTime";
constexpr const char* wheelFortuneAdString = "WheelFortuneAdsButtonTime";
constexpr const char* giftString = "GiftTime";

// Text that doesn't parse, or a number below 0 or not below endOfCalendar, gives the present
// moment. That fallback is not written back, so the saved text stays as it was until a reset.
double ReadStamp(const char* key) {
  constexpr double endOfCalendar = 315537897600;
  std::optional<double> stamp = ParseDecimal(Saved::GetText(key));
  return stamp && *stamp >= 0 && *stamp < endOfCalendar ? *stamp : TimeManager::GetCurrentTime();
}

double StampNow(const char* key) {
  double now = TimeManager::GetCurrentTime();
  Saved::SetText(key, FormatFixed("{0}", now));
  return now;
}
}  // namespace

double TimeManager::GetCurrentTime() { return TimeSpan{Calendar::UtcNow().Ticks()}.TotalSeconds(); }

void TimeManager::Initialize() {
  oldWheeFortuneTime = ReadStamp(wheelFortuneString);
  oldWheelFortuneAdsButtonTimer = ReadStamp(wheelFortuneAdString);
  oldGiftTime = ReadStamp(giftString);
}

void TimeManager::ResetWheelFortuneTime() { oldWheeFortuneTime = StampNow(wheelFortuneString); }
void TimeManager::ResetGiftTime() { oldGiftTime = StampNow(giftString); }
