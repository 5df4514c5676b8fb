#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

namespace UICanvas::Window {

// Closes a lost level. Its gold was the player's the moment it was earned; the window only shows it.
class UILostWindow : public AWindowBase {
 public:
  Ref<Text> titleText, coinsAmountText;
  FIELDS(UILostWindow, AWindowBase, titleText, coinsAmountText)

  // Least form: it offers no video yet, so no reward looks for it.
  static inline Ref<UILostWindow> instance;
  void DoubleVideoReward(bool) {}

  void OnStart() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override { OnButtonClickUniversalExitLevel(); }
};

}  // namespace UICanvas::Window
