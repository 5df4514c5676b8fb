/*
 * Opens the wheel of fortune window and shows on the button how long its timer still has to run.
 * The timer is fetched on enabling, and from then on each of its ticks refreshes both the text and
 * the attention mark.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

class Hashtable;

namespace UICanvas::Window {

// Opens the wheel of fortune, and counts down to its next free spin.
class UIWheelFortuneButton : public UIButton {
 public:
  Ref<SceneObject> attentionMark;
  Ref<Text> buttonText;
  FIELDS(UIWheelFortuneButton, UIButton, attentionMark, buttonText)

  void UpdateIndicatorEnabling();
  void OnTimerTick(const Hashtable& args);
  void OnButtonClicked() override;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  Ref<Logic::Global::Timers::FortuneWheelTimer> timer;
};

void UIWheelFortuneButton::OnEnabled() {
  // Has to come before the two steps below, since both the indicator and the tick handler read the
  // timer.
  timer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::FortuneWheelTimer>();
  UpdateIndicatorEnabling();
  EventManager::AddListener(GameEventType::ON_TIMER_TICK, this, &UIWheelFortuneButton::OnTimerTick);
}

void UIWheelFortuneButton::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_TIMER_TICK, this, &UIWheelFortuneButton::OnTimerTick);
}

void UIWheelFortuneButton::UpdateIndicatorEnabling() {
  // The mark shows while no countdown is running, which includes a timer that has no model.
  attentionMark->SetActive(!timer->Model() || !timer->Model()->IsLaunched());
}

void UIWheelFortuneButton::OnTimerTick(const Hashtable& args) {
  // Ticks of other timers arrive here as well and must not overwrite this text.
  if (args.Get<int>("Id") != timer->TimerId()) return;
  buttonText->text = timer->FormatTimespan();
  UpdateIndicatorEnabling();
}

void UIWheelFortuneButton::OnButtonClicked() {
  UIButton::OnButtonClicked();
  WindowManager::CreateWindowImmediate(WindowHandler::UIFortuneWheel.AsBase());
}

}  // namespace UICanvas::Window
