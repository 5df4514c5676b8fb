#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

namespace UICanvas::Window {

// Closes a lost level. Its gold was the player's the moment it was earned; the window only shows it.
class UILostWindow : public AWindowBase {
 public:
  Ref<Text> titleText, coinsAmountText;
  FIELDS(UILostWindow, AWindowBase, titleText, coinsAmountText)

  void OnStart() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override { OnButtonClickUniversalExitLevel(); }
};

}  // namespace UICanvas::Window
