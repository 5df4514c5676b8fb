#pragma once
#include "game/ui/level/windows/UIWinWindow.h"

namespace Logic::Global::GameMode::TankMode {

// Closes a won tank level, whose stars the level itself has recorded. It leads on to the map.
class UIWinWindow : public UICanvas::Window::UIWinWindow {
  FIELDS(UIWinWindow, UICanvas::Window::UIWinWindow)

 public:
  void OnButtonClickNexLevel() override;
  void OnCreated() override;

 protected:
  void SetLevelCompletedData() override;
};

}  // namespace Logic::Global::GameMode::TankMode
