#pragma once
#include "game/services/timers/SerializedTimerModel.h"
#include "runtime/calendar/DateTime.h"

namespace Logic::Global::Timers {
ENUM(State, Launched, NotLaunched, InValid)

// Where a timer stands. What is left is always worked out from the clock, so time passes while the game is closed.
class TimerModel {
 public:
  explicit TimerModel(Ref<SerializedTimerModel> serializedModel) : serializedModel(serializedModel) {}

  std::optional<DateTime> completeDateTime;  // nothing while it is not launched

  bool IsLooped() const { return serializedModel->isLooped; }
  TimeTypes TimeType() const { return serializedModel->timeType; }
  Timers::DurationTimeTypes DurationTimeTypes() const { return serializedModel->durationType; }
  bool IsDynamic() const { return DurationTimeTypes() == Timers::DurationTimeTypes::Dynamic; }
  void SetDynamicTotalDurationInSeconds(int seconds) { dynamicTotalDurationInSeconds = seconds; }
  int TotalDurationInSeconds() const;

  // By its own clock; nothing while that can't be read.
  std::optional<DateTime> Now() const;
  bool IsValid() const { return Now().has_value(); }
  bool IsLaunched() const { return completeDateTime.has_value(); }
  Timers::State State() const;
  // What is left; negative when it is overdue.
  std::optional<::TimeSpan> TimeSpan() const;
  double SecondsToComplete() const;

 private:
  Ref<SerializedTimerModel> serializedModel;
  int dynamicTotalDurationInSeconds = 0;
};
}  // namespace Logic::Global::Timers
