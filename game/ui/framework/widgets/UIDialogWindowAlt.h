#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;

namespace UICanvas::Window::Common {

// A choice between two ways, or neither. Only cancelling closes it.
class UIDialogWindowAlt : public AAutoOpenWindow {
 public:
  Ref<Button> cancelButton, acceptButton, discardButton;
  FIELDS(UIDialogWindowAlt, AAutoOpenWindow, cancelButton, acceptButton, discardButton)

  void SetDialogInfo(std::function<void()> accept, std::function<void()> discard, std::function<void()> cancel);
  void DoAction(std::function<void()> action);

  void OnCreated() override;

 private:
  std::function<void()> cancelCallback, acceptCallback, discardCallback;
};

}  // namespace UICanvas::Window::Common
