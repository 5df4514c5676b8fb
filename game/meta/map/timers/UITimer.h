#pragma once
#include "game/meta/map/timers/ATimeLabel.h"

class Hashtable;
namespace Logic::Global::Timers {
class Timer;
}

namespace UI::Additional {

// Shows what is left of one of the named timers.
class UITimer : public ATimeLabel {
  FIELDS(UITimer, ATimeLabel)

 public:
  Ref<Logic::Global::Timers::Timer> Timer() const { return targetTimer; }
  void ForceUpdateText();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual Ref<Logic::Global::Timers::Timer> GetTargetTimer() = 0;
  virtual void OnTimerEnded() = 0;
  virtual void OnTimerEndedLoaded() {}  // it had run out before the label came

  bool IsTimerValid() const;
  bool IsTimerLaunched() const;

 private:
  void ShowTime();
  void OnTimerTick(const Hashtable& args);
  void OnTimerCompleted(const Hashtable& args);

  Ref<Logic::Global::Timers::Timer> targetTimer;
};

}  // namespace UI::Additional
