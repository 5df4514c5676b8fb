#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/graphics/Image.h"

// A window that rides on another: it dims nothing, pauses nothing, and leaves touches beside it and the back key alone.
class AOverlayWindow : public AAutoOpenWindow {
  FIELDS(AOverlayWindow, AAutoOpenWindow)

 public:
  bool IsHandlingBackEvent() const override { return false; }
  void OnButtonClickCloseWindow() override { HideWindow(false); }

  void OnCreated() override {
    AAutoOpenWindow::OnCreated();
    if (Ref<Image> background = Background()) background->SetEnabled(false);
    if (Ref<Image> blocker = RaycastBlocker().RaycastBlocker()) blocker->SetEnabled(false);
  }

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  bool DisAllowPausingWhenOpen() const override { return false; }
  bool PlayClickSoundOnClose() const override { return false; }
  void InternalBack() override {}
};
