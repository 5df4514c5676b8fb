#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/Device.h"

namespace UICanvas::Window {

// Tells the game's version, and where its makers are found.
class UIInformationsWindow : public AWindowBase {
 public:
  Ref<Text> versionText;
  FIELDS(UIInformationsWindow, AWindowBase, versionText)

  void OnStart() override {
    if (versionText) versionText->text = "Version: " + Device::ApplicationVersion();
  }

 protected:
  void InternalBack() override { HideWindow(false); }
};

}  // namespace UICanvas::Window
