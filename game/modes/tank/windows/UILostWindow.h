#pragma once
#include "game/ui/level/windows/UILostWindow.h"

namespace Logic::Global::GameMode::TankMode {

// Closes a lost tank level. Who keeps losing is shown the way to the shop.
class UILostWindow : public UICanvas::Window::UILostWindow {
  FIELDS(UILostWindow, UICanvas::Window::UILostWindow)

 public:
  void AdRewarded() override;
  void OnCreated() override;

 private:
  Routine CheckLocalHint();

  bool adWatched = false;
};

}  // namespace Logic::Global::GameMode::TankMode
