#pragma once
#include "runtime/object/Component.h"

class Button;

namespace Logic::Global::GameEvents {
// The menu's way into the event. The event is over, so it hides as soon as it comes.
class UIEnterInModeButton : public Component {
 public:
  Ref<Button> button;
  FIELDS(UIEnterInModeButton, Component, button)

  void OnButtonPressed();
  void OnButtonClickEventTutorialClickDone();
  OPERATIONS(Component, OnButtonClickEventTutorialClickDone)

  void CheckBundleDownloaded();
  void CheckEventEnable() { DisableButton(); }
  void DisableButton();
  void OnSaveGameLoaded();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
};
}  // namespace Logic::Global::GameEvents
