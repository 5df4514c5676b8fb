#include "game/meta/map/wheel/UIFortuneWheelPremiumPropose.h"

#include "game/core/text/LocalizationManager.h"
#include "game/economy/wheel/FortuneWheelPremium.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UI::FortuneWheelWindow {

void UIFortuneWheelPremiumPropose::OnEnabled() {
  closeButton->clicked.Add(this, &Self::Close);
  IAPStoreManager::onPurchaseProcessStart.Add(this, &Self::OnPurchaseStarted);
  IAPStoreManager::onPurchaseProcessEnd.Add(this, &Self::OnPurchaseEnded);
  FortuneWheelPremium::premiumStateChanged.Add(this, &Self::OnPremiumStateChanged);
  descriptionText->text = Format(LocalizationManager::GetTextByKey("FortuneWheel_PremiumDescription"), 5);
}

void UIFortuneWheelPremiumPropose::OnDisabled() {
  if (closeButton) closeButton->clicked.Remove(this, &Self::Close);
  IAPStoreManager::onPurchaseProcessStart.Remove(this, &Self::OnPurchaseStarted);
  IAPStoreManager::onPurchaseProcessEnd.Remove(this, &Self::OnPurchaseEnded);
  FortuneWheelPremium::premiumStateChanged.Remove(this, &Self::OnPremiumStateChanged);
}

void UIFortuneWheelPremiumPropose::InternalBack() {
  if (!waitingForPurchase) Close();
}

void UIFortuneWheelPremiumPropose::SetWaiting(bool waits) {
  waitingForPurchase = waits;
  buttonToggle->SetObjectState(!waits);
  buyButton->interactable = !waits;
}

void UIFortuneWheelPremiumPropose::OnPremiumStateChanged(bool isPremium) {
  if (isPremium) Close();
}

}  // namespace UI::FortuneWheelWindow
