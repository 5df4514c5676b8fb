#include "game/meta/map/menu/UIWheelFortuneButton.h"

#include "game/core/events/EventManager.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UIWheelFortuneButton::OnEnabled() {
  timer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::FortuneWheelTimer>();
  UpdateIndicatorEnabling();
  EventManager::AddListener(GameEventType::ON_TIMER_TICK, this, &UIWheelFortuneButton::OnTimerTick);
}

void UIWheelFortuneButton::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_TIMER_TICK, this, &UIWheelFortuneButton::OnTimerTick);
}

void UIWheelFortuneButton::UpdateIndicatorEnabling() {
  attentionMark->SetActive(!timer->Model() || !timer->Model()->IsLaunched());
}

void UIWheelFortuneButton::OnTimerTick(const Hashtable& args) {
  if (args.Get<int>("Id") != timer->TimerId()) return;
  buttonText->text = timer->FormatTimespan();
  UpdateIndicatorEnabling();
}

void UIWheelFortuneButton::OnButtonClicked() {
  UIButton::OnButtonClicked();
  WindowManager::CreateWindowImmediate(WindowHandler::UIFortuneWheel.AsBase());
}

}  // namespace UICanvas::Window
