/*
 * A window whose listed buttons all close it; they are wired when it is enabled.
 */
#pragma once
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

namespace UI::Subscriptions {

// Reminds a subscriber of what he has.
class UISubscriptionBoughtInfoWindow : public AAutoOpenWindow {
 public:
  // Each entry must be set, since OnEnabled uses them without a test.
  std::vector<Ref<UIButton>> closeButtons;
  FIELDS(UISubscriptionBoughtInfoWindow, AAutoOpenWindow, closeButtons)

  void OnEnabled() override {
    for (Ref<UIButton> button : closeButtons) button->onButtonClick.Add(Ref(this), [this] { HideWindow(true); });
  }
};

}  // namespace UI::Subscriptions
