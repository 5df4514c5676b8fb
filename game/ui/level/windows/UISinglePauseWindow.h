#pragma once
#include "game/ui/level/windows/UIPauseWindow.h"

namespace UICanvas::Window {

// The pause of the endless mode: it shows the run's kills, and leaving it gives the run up.
class UISinglePauseWindow : public UIPauseWindow {
  FIELDS(UISinglePauseWindow, UIPauseWindow)

 public:
  void OnButtonClickOnExit();
  OPERATIONS(UIPauseWindow, OnButtonClickOnExit)

  void OnCreated() override;

 private:
  void ExitConfirm();
};

}  // namespace UICanvas::Window
