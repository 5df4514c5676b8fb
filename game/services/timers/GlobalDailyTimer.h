#pragma once
#include "runtime/calendar/DateTime.h"
#include "runtime/object/Component.h"

namespace Logic::Global::Timers::Controllers {
// Waits for the next midnight, also across restarts, and tells how many days have begun since.
class GlobalDailyTimer {
 public:
  static constexpr int SecondsInDay = 86400;

  virtual ~GlobalDailyTimer() = default;
  void Activate(Ref<Component> host, std::function<void()> onTick, std::function<void(int days)> onComplete);
  // What is left, as "23:59:59".
  std::string GetFormatDateTime() const;

 protected:
  virtual std::string DailyTimerSaveString() const = 0;
  virtual DateTime GetCurrentDateTime() const = 0;

 private:
  void CheckTimer();
  Routine CheckEverySecond();
  void OnTimerCompleted();
  DateTime NextMidnight() const;
  void SetExpireDate();

  std::function<void(int)> dailyTimerCompleted;
  std::function<void()> dailyTimerTick;
  Ref<Component> mono;
  DateTime expireDate;
  RoutineHandle checking;
};
}  // namespace Logic::Global::Timers::Controllers
