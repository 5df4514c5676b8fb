#pragma once
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/object/SceneObject.h"

class Hashtable;
class Text;
namespace Logic::Global::Timers {
class FortuneWheelTimer;
}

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

}  // namespace UICanvas::Window
