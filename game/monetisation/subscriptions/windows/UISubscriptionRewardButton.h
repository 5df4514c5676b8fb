#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"

class Text;
class UIButton;
namespace View {
class ToggleableObjects;
}

namespace UI::Subscriptions {

// A subscriber's chest, or the time until the next one.
class UISubscriptionRewardButton : public Component {
 public:
  Ref<UIButton> button;
  Ref<::View::ToggleableObjects> buttonToggle;  // on while he waits
  Ref<Text> timer;
  FIELDS(UISubscriptionRewardButton, Component, button, buttonToggle, timer)

  void UpdateView();
  void OnButtonClick();
  void OnSubscriptionPurchased(PurchaseType) { UpdateView(); }
  void OnTimerTick(std::string time);
  OPERATIONS(Component, OnButtonClick)

  void OnStart() override;
};

}  // namespace UI::Subscriptions
