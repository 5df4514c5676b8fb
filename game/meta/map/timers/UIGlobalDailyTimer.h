/*
 * Shows the time left in the day by listening to two static events of GlobalDailyTimerControl
 * while the label is enabled. Each event says whether it belongs to server time, and the label
 * answers only when that equals useServerTime.
 */
#pragma once
#include "game/meta/map/timers/ATimeLabel.h"
#include "game/services/timers/GlobalDailyTimerControl.h"

namespace UI::Additional {

// Shows what is left of the day.
class UIGlobalDailyTimer : public ATimeLabel {
  using Days = Logic::Global::Timers::Controllers::GlobalDailyTimerControl;

 public:
  bool lockAtExpire = false;
  bool useServerTime = true;  // only the device's day reports: a label that is to count switches this off
  FIELDS(UIGlobalDailyTimer, ATimeLabel, lockAtExpire, useServerTime)

  void ForceUpdateText() {
    // After a locked expiry this return keeps 00:00 standing, even when the label is enabled
    // again; without the lock the next matching tick writes a new time over it.
    if (timerLocked) return;
    ShowHolder(true);
    SetText(Days::GetLocalFormatDateTime());
  }
  void OnTimerEnded() {
    SetText("00:00");
    if (lockAtExpire) timerLocked = true;
  }

  void OnEnabled() override {
    Days::dailyTimerTick.Add(this, &UIGlobalDailyTimer::OnTick);
    Days::dailyTimerCompleted.Add(this, &UIGlobalDailyTimer::OnCompleted);
    ForceUpdateText();
  }
  void OnDisabled() override {
    Days::dailyTimerTick.Remove(this, &UIGlobalDailyTimer::OnTick);
    Days::dailyTimerCompleted.Remove(this, &UIGlobalDailyTimer::OnCompleted);
  }

 private:
  void OnTick(bool isServerTime) {
    if (isServerTime == useServerTime) ForceUpdateText();
  }
  void OnCompleted(bool isServerTime, int /*daysPassed*/) {
    if (isServerTime == useServerTime) OnTimerEnded();
  }
};

}  // namespace UI::Additional
