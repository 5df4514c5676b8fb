/*
 * Subscribes to the button at creation, so that a click opens the AuthByCredentials window
 * straight away, with this component given as the listener's owner.
 */
#pragma once
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UI {
// Leads to the sign-in window.
class CloudSavePanel : public Component {
 public:
  Ref<UIButton> openSignInFormBtn;
  FIELDS(CloudSavePanel, Component, openSignInFormBtn)

  void OnCreated() override {
    openSignInFormBtn->onButtonClick.Add(
        Ref(this), [] { WindowManager::CreateWindowImmediate(WindowHandler::AuthByCredentials.AsBase()); });
  }
};
}  // namespace UI
