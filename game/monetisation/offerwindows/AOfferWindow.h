#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

// A window that sells something. What it sells may go at any moment, also while the window is still springing up.
class AOfferWindow : public AWindowBase {
  FIELDS(AOfferWindow, AWindowBase)

 protected:
  void CloseWhenOpened() {
    WhenOpened([this] { OnButtonClickCloseWindow(); });
  }
  void HideWhenOpened() {
    WhenOpened([this] { HideWindow(false); });
  }
};

}  // namespace UICanvas::Window
