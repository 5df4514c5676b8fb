#include "game/meta/map/timers/UIDailyRewardIcon.h"

#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/economy/daily/DailyRewardManager.h"
#include "game/services/timers/DailyRewardTimer.h"
#include "game/services/timers/TimerManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Additional {

void UIDailyRewardIcon::OnCreated() {
  ActivateTimer();
  EventManager::languageChange.Add(this, &UIDailyRewardIcon::SayDoneWhenDue);
}

void UIDailyRewardIcon::OnDestroyed() { EventManager::languageChange.Remove(this, &UIDailyRewardIcon::SayDoneWhenDue); }

void UIDailyRewardIcon::OnFrame() {
  auto timer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::DailyRewardTimer>();
  if (!timer || !timer->Model() || !timer->Model()->IsValid()) {
    if (iconText) iconText->text = "";
    return;
  }
  std::string left = DailyRewardManager::Instance().GetDailyTimer();
  if (left.empty()) return DeactivateTimer();
  if (iconText) iconText->text = left;
  ActivateTimer();
}

void UIDailyRewardIcon::SwitchTimer(bool active) {
  if (std::exchange(timerActive, active) == active) return;
  SayDoneWhenDue();
  iconAnimator->SetEnabled(!active);
  iconAttention->SetActive(!active);
}

void UIDailyRewardIcon::SayDoneWhenDue() {
  if (!timerActive && iconText) iconText->text = LocalizationManager::GetTextByKey("Done");
}

}  // namespace UI::Additional
