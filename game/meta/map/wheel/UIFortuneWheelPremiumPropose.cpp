/*
 * Shows the description of the premium wheel and follows purchases while it is enabled. The start
 * and end events of IAPStoreManager switch the waiting state, in which the buy button is disabled
 * and going back is refused. News that premium is active closes the window. The listeners added in
 * OnEnabled are taken off again in OnDisabled.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/economy/wheel/FortuneWheelPremium.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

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

  bool waitingForPurchase = false;
};

void UIFortuneWheelPremiumPropose::OnEnabled() {
  closeButton->clicked.Add(this, &Self::Close);
  IAPStoreManager::onPurchaseProcessStart.Add(this, &Self::OnPurchaseStarted);
  IAPStoreManager::onPurchaseProcessEnd.Add(this, &Self::OnPurchaseEnded);
  FortuneWheelPremium::premiumStateChanged.Add(this, &Self::OnPremiumStateChanged);
  // Looked up at each enabling, so the text follows a language chosen in between.
  descriptionText->text = Format(LocalizationManager::GetTextByKey("FortuneWheel_PremiumDescription"), 5);
}

void UIFortuneWheelPremiumPropose::OnDisabled() {
  // The button may already be gone when the window is torn down; the static events need no such
  // test.
  if (closeButton) closeButton->clicked.Remove(this, &Self::Close);
  IAPStoreManager::onPurchaseProcessStart.Remove(this, &Self::OnPurchaseStarted);
  IAPStoreManager::onPurchaseProcessEnd.Remove(this, &Self::OnPurchaseEnded);
  FortuneWheelPremium::premiumStateChanged.Remove(this, &Self::OnPremiumStateChanged);
}

void UIFortuneWheelPremiumPropose::InternalBack() {
  // The player cannot back out while a purchase is still being processed.
  if (!waitingForPurchase) Close();
}

// The flag, the toggle and the button change together, so that going back is held exactly as long
// as the button is disabled.
void UIFortuneWheelPremiumPropose::SetWaiting(bool waits) {
  waitingForPurchase = waits;
  buttonToggle->SetObjectState(!waits);
  buyButton->interactable = !waits;
}

void UIFortuneWheelPremiumPropose::OnPremiumStateChanged(bool isPremium) {
  if (isPremium) Close();
}

}  // namespace UI::FortuneWheelWindow
