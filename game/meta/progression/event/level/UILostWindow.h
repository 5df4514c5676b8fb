#pragma once
#include "game/ui/level/windows/UILostWindow.h"

namespace Logic::Global::GameEvents::Christmas {
// Closes a lost level of the event, or continues it for an artifact.
class UILostWindow : public UICanvas::Window::UILostWindow {
  FIELDS(UILostWindow, UICanvas::Window::UILostWindow)

 public:
  void OnButtonClickRestart() override { LeaveForMenu(); }
  void OnButtonClickBackMapScene() override { LeaveForMenu(); }
  void OnButtonClickContinue();
  void ContinueGame();
  OPERATIONS(UICanvas::Window::UILostWindow, OnButtonClickContinue)

 protected:
  bool IsLossFinal() const override { return false; }

 private:
  void LeaveForMenu();

  bool isContinued = false;
};
}  // namespace Logic::Global::GameEvents::Christmas
