/*
 * Runs the window in which a term of the subscription is chosen and bought. A tap on an item comes
 * back through its callback to OnSelectionChanged, which stores the type and updates each item;
 * Buy later looks the term up by that stored type. A completed purchase, the close button and the
 * back action all end in Leave. Listeners added in OnEnabled are taken off in OnDisabled, so
 * showing the window again does not double them.
 */
#include "game/monetisation/subscriptions/windows/UISubscriptionWindow.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/subscriptions/SubscriptionAnalytic.h"
#include "game/monetisation/subscriptions/SubscriptionList.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/monetisation/subscriptions/windows/UISubscriptionItem.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/Device.h"

namespace UI::Subscriptions {

void UISubscriptionWindow::OnEnabled() {
  ::Subscriptions::subscriptionPurchased.Add(this, &UISubscriptionWindow::OnSubscriptionPurchased);
  privacyButton->onButtonClick.Add(this, &UISubscriptionWindow::ShowPrivacyPolicy);
  infoButtonClick->onButtonClick.Add(this, &UISubscriptionWindow::ShowPerks);
  CurrencyPanels::SetIsShown(false);
  infoText->text = LocalizationManager::GetTextByKey("VIP_buy_description_Android");
  SubscriptionAnalytic::OnWindowOpen();
}

void UISubscriptionWindow::OnStart() {
  AAutoOpenWindow::OnStart();
  // Items and list entries are paired by index, so the list needs an entry for each item placed in
  // the window.
  for (int i = 0; i < std::ssize(items); i++)
    items[i]->Initialize(subscriptions->Item(i), [this](PurchaseType type) { OnSelectionChanged(type); });
  // Comes after the loop, because the selection is matched against the type that each item
  // reports.
  OnSelectionChanged(PurchaseType::PRODUCT_subscription_vip_2);
  buyButton->onButtonClick.Add(this, &UISubscriptionWindow::Buy);
  closeButton->onButtonClick.Add(this, &UISubscriptionWindow::Leave);
}

void UISubscriptionWindow::OnDisabled() {
  ::Subscriptions::subscriptionPurchased.Remove(this, &UISubscriptionWindow::OnSubscriptionPurchased);
  // The buttons may already be gone when the window is disabled as part of its destruction, hence
  // the tests.
  if (privacyButton) privacyButton->ClearListeners();
  if (infoButtonClick) infoButtonClick->ClearListeners();
  CurrencyPanels::SetIsShown(true);
}

void UISubscriptionWindow::OnDestroyed() {
  AAutoOpenWindow::OnDestroyed();
  SubscriptionAnalytic::OnWindowClose();
}

void UISubscriptionWindow::OnSelectionChanged(PurchaseType type) {
  selectedType = type;
  for (Ref<UISubscriptionItem> item : items) item->OnSelectionChange(item->CachedType() == type);
}

void UISubscriptionWindow::Buy() {
  AfterButtonDelay([this] {
    // The type is read when the delay ends, not at the tap. If no term has that type, nothing is
    // bought.
    if (IAPSubscription* term = IAPStoreManager::instance->subscriptions->WithId(selectedType)) term->BuySubscription();
  });
}

void UISubscriptionWindow::ShowPrivacyPolicy() {
  AfterButtonDelay([this] { Device::OpenAddress(privacyPolicyUrl); });
}

// The click is heard before the store or the browser takes over, and a second tap meanwhile is dropped.
void UISubscriptionWindow::AfterButtonDelay(std::function<void()> action) {
  // All delayed buttons share one timer: a tap on the privacy button 0.05 s after one on the buy
  // button is dropped. Real time keeps the delay at 0.1 s even if game time is slowed or stopped.
  if (!buttonDelay) buttonDelay = CallAfter(0.1f, Clock::Real, this, std::move(action));
}

void UISubscriptionWindow::ShowPerks() {
  WindowManager::CreateWindowImmediate(WindowHandler::UISubscriptionInfoWindow.AsBase());
  SubscriptionAnalytic::OnInfoButtonClicked();
}

void UISubscriptionWindow::Leave() {
  if (openedThroughPromo)
    LoadingScreen::instance->ReturnToLastScene(false);
  else
    HideWindow(true);
}

}  // namespace UI::Subscriptions
