/*
 * Works out a timer's state from its settings, its end date and a clock. An unreadable clock
 * passes through as an empty value, which Now hands on to TimeSpan and State.
 */
#include "game/services/timers/TimerModel.h"

#include "game/services/timers/ServerTimeManager.h"
#include "runtime/calendar/Calendar.h"

namespace Logic::Global::Timers {

// Minutes, hours and days are turned into seconds as int, so a value in days must not exceed
// 24855.
int TimerModel::TotalDurationInSeconds() const {
  int value = serializedModel->totalDurationValue;
  switch (DurationTimeTypes()) {
    case Timers::DurationTimeTypes::Dynamic: return dynamicTotalDurationInSeconds;
    case Timers::DurationTimeTypes::Minutes: return value * 60;
    case Timers::DurationTimeTypes::Hours: return value * 3600;
    case Timers::DurationTimeTypes::Days: return value * 86400;
    default: return value;
  }
}

std::optional<DateTime> TimerModel::Now() const {
  if (TimeType() == TimeTypes::Local) return Calendar::Now();
  // Until the server has answered, a Server timer has no time and is invalid.
  if (TimeType() == TimeTypes::Server && ServerTimeManager::IsTimeSynced()) return ServerTimeManager::GetDateTime();
  return std::nullopt;
}

State TimerModel::State() const {
  if (!IsValid()) return Timers::State::InValid;
  return IsLaunched() ? Timers::State::Launched : Timers::State::NotLaunched;
}

std::optional<TimeSpan> TimerModel::TimeSpan() const {
  std::optional<DateTime> now = Now();
  if (!completeDateTime || !now) return std::nullopt;
  return *completeDateTime - *now;
}

double TimerModel::SecondsToComplete() const {
  std::optional<::TimeSpan> left = TimeSpan();
  // Without an end date or a clock the largest double is returned, so that tests for "no more than
  // 0 left" fail.
  return left ? left->TotalSeconds() : std::numeric_limits<double>::max();
}

}  // namespace Logic::Global::Timers
