/*
 * Polls the daily reward in OnFrame and drives an icon with two states, counting and done. OnFrame
 * writes the remaining time and chooses the state; SwitchTimer acts only on a change, turning the
 * animator and the attention mark on when counting ends. The word for done is written at that
 * change and again when the language changes.
 */
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/economy/daily/DailyRewardManager.h"
#include "game/services/timers/DailyRewardTimer.h"
#include "game/services/timers/TimerManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

namespace UI::Additional {

// The daily reward in a menu: it counts down to the next one, and beckons when that is there.
class UIDailyRewardIcon : public Component {
 public:
  Ref<Animator> iconAnimator;
  Ref<SceneObject> iconAttention;
  Ref<Text> iconText;
  FIELDS(UIDailyRewardIcon, Component, iconAnimator, iconAttention, iconText)

  void ActivateTimer() { SwitchTimer(true); }
  void DeactivateTimer() { SwitchTimer(false); }

  void OnCreated() override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  void SwitchTimer(bool active);
  void SayDoneWhenDue();

  bool timerActive = false;
};

void UIDailyRewardIcon::OnCreated() {
  // timerActive starts false, so this is a real change: it stops the animator and hides the
  // attention mark.
  ActivateTimer();
  EventManager::languageChange.Add(this, &UIDailyRewardIcon::SayDoneWhenDue);
}

void UIDailyRewardIcon::OnDestroyed() { EventManager::languageChange.Remove(this, &UIDailyRewardIcon::SayDoneWhenDue); }

void UIDailyRewardIcon::OnFrame() {
  auto timer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::DailyRewardTimer>();
  // Without a valid timer the text is blanked and the state stays as it was.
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
  // The new state is stored first, because SayDoneWhenDue reads timerActive. Repeated calls from
  // OnFrame end here.
  if (std::exchange(timerActive, active) == active) return;
  SayDoneWhenDue();
  iconAnimator->SetEnabled(!active);
  iconAttention->SetActive(!active);
}

void UIDailyRewardIcon::SayDoneWhenDue() {
  if (!timerActive && iconText) iconText->text = LocalizationManager::GetTextByKey("Done");
}

}  // namespace UI::Additional
