#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

// Says once that the aiming dots are gone now, and where to get them back.
class UIHelpAimingWindow : public AWindowBase {
  FIELDS(UIHelpAimingWindow, AWindowBase)

 public:
  void OnButtonClickOk();
  OPERATIONS(AWindowBase, OnButtonClickOk)
  void OnButtonClickCloseWindow() override;
  static void HideAiming();
  static void SaveCloseWindow();
};
