#pragma once
#include "game/meta/map/menu/UIMainMenu.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"

namespace UI::SingleMode {
// Lets a button show whether the endless mode is ready.
class UIEndlessButton : public Component {
 public:
  Ref<View::TogglableImage> togglableImage;
  FIELDS(UIEndlessButton, Component, togglableImage)

  void CheckModeLock() { togglableImage->SetButtonState(EndlessAccessModule::IsInitialized()); }
  // While the mode is shut, its chains answer the tap.
  void EnterIfUnlocked() {
    if (EndlessAccessModule::IsInitialized() && !EndlessAccessModule::instance->ModeUnlocked()) return;
    GetAbove<UICanvas::Window::UIMainMenu>()->OnButtonClickSinglePlay();
  }
  OPERATIONS(Component, EnterIfUnlocked)

  void OnCreated() override {
    EndlessAccessModule::onModeLockChanged.Add(this, &Self::CheckModeLock);
    CheckModeLock();
  }
  void OnDestroyed() override { EndlessAccessModule::onModeLockChanged.Remove(this, &Self::CheckModeLock); }
};
}  // namespace UI::SingleMode
