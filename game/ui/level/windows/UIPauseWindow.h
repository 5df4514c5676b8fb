#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

namespace UICanvas::Window {

// The level stands still behind it.
class UIPauseWindow : public AWindowBase {
 public:
  Ref<Text> dayNumberText;
  Ref<SceneObject> backBtn, playBtn, restartBtn;
  FIELDS(UIPauseWindow, AWindowBase, dayNumberText, backBtn, playBtn, restartBtn)

  enum class Buttons { Back, Play, Restart };
  void SetButtonActive(Buttons button, bool active) {
    (button == Buttons::Back ? backBtn : button == Buttons::Play ? playBtn : restartBtn)->SetActive(active);
  }

  void OnStart() override;

 protected:
  void InternalBack() override { OnButtonClickResume(); }
};

}  // namespace UICanvas::Window
