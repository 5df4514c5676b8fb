#pragma once
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"

namespace UI::SingleMode {
// Lets a button show whether the endless mode is ready.
class UIEndlessButton : public Component {
 public:
  Ref<View::TogglableImage> togglableImage;
  FIELDS(UIEndlessButton, Component, togglableImage)

  void CheckModeLock() { togglableImage->SetButtonState(EndlessAccessModule::IsInitialized()); }

  void OnCreated() override {
    EndlessAccessModule::onModeLockChanged.Add(this, &Self::CheckModeLock);
    CheckModeLock();
  }
  void OnDestroyed() override { EndlessAccessModule::onModeLockChanged.Remove(this, &Self::CheckModeLock); }
};
}  // namespace UI::SingleMode
