/*
 * Three countdown labels that differ only in which timer they look up and in what they show at its
 * end. UITimer calls GetTargetTimer once, in OnCreated, and does the listening and the comparing
 * of ids; OnTimerEnded runs on that timer's completion event.
 */
#pragma once
#include "game/meta/map/timers/UITimer.h"
#include "game/services/timers/BattlePassEventTimer.h"
#include "game/services/timers/BattlePassWeeklyTimer.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"

namespace UI::Additional {

class UIBattlePassTimer : public UITimer {
  FIELDS(UIBattlePassTimer, UITimer)

 protected:
  Ref<Logic::Global::Timers::Timer> GetTargetTimer() override {
    return Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::BattlePassEventTimer>();
  }
  void OnTimerEnded() override { SetText("00:00"); }
};

class UIBattlePassWeeklyTimer : public UITimer {
  FIELDS(UIBattlePassWeeklyTimer, UITimer)

 protected:
  Ref<Logic::Global::Timers::Timer> GetTargetTimer() override {
    return Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::BattlePassWeeklyTimer>();
  }
  void OnTimerEnded() override { SetText("00:00"); }
};

class UIFortuneWheelTimer : public UITimer {
  FIELDS(UIFortuneWheelTimer, UITimer)

 protected:
  Ref<Logic::Global::Timers::Timer> GetTargetTimer() override {
    return Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::FortuneWheelTimer>();
  }
  // Hides the holder and leaves the last text in it, until ShowTime finds the timer launched again
  // and shows the holder with a new time.
  void OnTimerEnded() override { ShowHolder(false); }
};

}  // namespace UI::Additional
