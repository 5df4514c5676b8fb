#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/time/Tween.h"

class Button;
class Slider;
class Text;

namespace UICanvas::Window {
// Covers the game while a saved game is looked for. It can be left only once it shows its cancel button.
class UILoadingGameScreen : public AAutoOpenWindow {
 public:
  Ref<Text> loadingText;
  Ref<Slider> progressBar;
  Ref<Button> cancelButton;
  FIELDS(UILoadingGameScreen, AAutoOpenWindow, loadingText, progressBar, cancelButton)

  void SetProgress(float progress, float durationComplete);
  void SetText(const std::string& text);
  void EnableCancelButton();

  void OnCreated() override;

 protected:
  void InternalBack() override;

 private:
  Tween progressTween;
};
}  // namespace UICanvas::Window
