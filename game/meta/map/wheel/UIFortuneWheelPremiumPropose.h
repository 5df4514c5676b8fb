/*
 * Declares the window that proposes the premium wheel and keeps track of a purchase under way. The
 * start and the end of a purchase both go through SetWaiting, with true and with false, so one
 * place answers for both changes.
 */
#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class ItemCurrencyControl;
class Text;
namespace View {
class ToggleableObjects;
}

namespace UI::FortuneWheelWindow {

// Describes the premium wheel. That is not on sale: the buy button leads nowhere.
class UIFortuneWheelPremiumPropose : public AAutoOpenWindow {
 public:
  Ref<Text> descriptionText;
  Ref<ItemCurrencyControl> currencyControl;
  Ref<View::ToggleableObjects> buttonToggle;
  Ref<Button> buyButton, closeButton;
  FIELDS(UIFortuneWheelPremiumPropose, AAutoOpenWindow, descriptionText, currencyControl, buttonToggle, buyButton,
         closeButton)

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override;

 private:
  void OnPurchaseStarted() { SetWaiting(true); }
  void OnPurchaseEnded() { SetWaiting(false); }
  void SetWaiting(bool waits);
  void OnPremiumStateChanged(bool isPremium);

  // False from the start: a new window has no purchase to wait for.
  bool waitingForPurchase = false;
};

}  // namespace UI::FortuneWheelWindow
