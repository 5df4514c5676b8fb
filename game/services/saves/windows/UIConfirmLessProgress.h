#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"

namespace UICanvas::Window {
// Asks again before the progress that is further ahead is given up. Its opener listens to the confirming button.
class UIConfirmLessProgress : public AAutoOpenWindow {
 public:
  Ref<Button> btnConfirm, btnCancel;
  FIELDS(UIConfirmLessProgress, AAutoOpenWindow, btnConfirm, btnCancel)

 protected:
  void InternalBack() override {}
};
}  // namespace UICanvas::Window
