/*
 * Counts down like its base UITimer, but at the end shows a localized call to collect.
 * OnTimerEnded writes it on three occasions: when the completion event comes, when the label is
 * created after the timer ran out, and when the language changes while a valid timer is not
 * running.
 */
#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/timers/UITimer.h"
#include "game/services/timers/FreeShipsDailyRewardTimer.h"
#include "game/services/timers/TimerManager.h"

namespace UI::Additional {

// Counts down to the ship's next gift, and then asks the player to take it.
class UITimer_FreeShipsDailyReward : public UITimer {
  FIELDS(UITimer_FreeShipsDailyReward, UITimer)

 public:
  void OnEnabled() override {
    UITimer::OnEnabled();
    EventManager::languageChange.Add(this, &UITimer_FreeShipsDailyReward::OnLanguageChanged);
  }
  void OnDisabled() override {
    UITimer::OnDisabled();
    EventManager::languageChange.Remove(this, &UITimer_FreeShipsDailyReward::OnLanguageChanged);
  }

 protected:
  Ref<Logic::Global::Timers::Timer> GetTargetTimer() override {
    return Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::FreeShipsDailyRewardTimer>();
  }
  void OnTimerEnded() override { SetText(LocalizationManager::GetTextByKey("Get")); }
  void OnTimerEndedLoaded() override { OnTimerEnded(); }

 private:
  void OnLanguageChanged() {
    // During a countdown nothing is done here, since the text is then a time and not the
    // translated word.
    if (IsTimerValid() && !IsTimerLaunched()) OnTimerEnded();
  }
};

}  // namespace UI::Additional
