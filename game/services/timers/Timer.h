#pragma once
#include "game/core/events/Hashtable.h"
#include "game/services/timers/TimerModel.h"

namespace Logic::Global::Timers {
ENUM(LaunchError, None, AlreadyLaunched, NoSyncServerTime, UnknownTimeType, DynamicTimeNoSet, IncorrectTimerSettings)

// A countdown that survives restarts. Each is a class of its own, whose name is that of its settings and saved values.
// It raises ON_TIMER_LAUNCHED, ON_TIMER_TICK and ON_TIMER_COMPLETED, with its TimerId as "Id".
class Timer : public Component {
  FIELDS(Timer, Component)

 public:
  // Nothing when its settings are missing; then it neither ticks nor launches.
  TimerModel* Model() { return model ? &*model : nullptr; }
  std::string TimerName() const;
  int TimerId() const { return Id(); }

  void Initialize();
  void Tick();
  LaunchError Launch();
  LaunchError Launch(int dynamicDurationInSec);
  // "125d 03h", "01h 00m", "04:05" or "Done"; empty while it is invalid.
  std::string FormatTimespan() const;
  void SaveData() const;

  virtual void OnCompleteAction() = 0;
  virtual void ForceStop(bool isCallCompleteAction);

 private:
  bool HasTimeLeft() const { return model->IsLaunched() && model->SecondsToComplete() > 0; }
  void CheckClock();
  void OnCompleted();
  void Clear();
  std::string CompletionKey() const;
  std::string DurationKey() const;

  std::optional<TimerModel> model;
  Hashtable eventArgs;
};
}  // namespace Logic::Global::Timers
