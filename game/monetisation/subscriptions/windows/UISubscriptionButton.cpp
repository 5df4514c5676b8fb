/*
 * Shows one of three faces on the menu's VIP button and chooses what a press does. Both depend on
 * the subscription, the synced server time and the date of the next chest. While enabled, the
 * button listens to the purchase, timer, reward and store events, and each of them redraws it
 * through UpdateView.
 */
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/subscriptions/SubscriptionAnalytic.h"
#include "game/monetisation/subscriptions/SubscriptionRewards.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/Component.h"

namespace UI::Subscriptions {

// The VIP button of the menu. It leads to the promo, the offer, the day's chest or the list of the player's perks.
class UISubscriptionButton : public Component {
 public:
  Ref<UIButton> button;
  Ref<Image> glow;
  Ref<SceneObject> defaultState, boughtState, chestState;
  FIELDS(UISubscriptionButton, Component, button, glow, defaultState, boughtState, chestState)

  void UpdateView();
  void OnButtonClick();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnSubscriptionPurchased(PurchaseType) { UpdateView(); }
  bool IsChestReady() const;

  Ref<::Subscriptions> subscriptions;
};

void UISubscriptionButton::OnCreated() {
  // Without the store there is nothing to ask, so the button hides itself and its click is never
  // wired.
  if (!IAPStoreManager::instance) return object.SetActive(false);  // the scene was opened by itself
  subscriptions = IAPStoreManager::instance->subscriptions;
  button->onButtonClick.Add(this, &UISubscriptionButton::OnButtonClick);
  UpdateView();
}

// The events are static and outlive the button, so each Add here needs its Remove in OnDisabled.
void UISubscriptionButton::OnEnabled() {
  ::Subscriptions::subscriptionPurchased.Add(this, &UISubscriptionButton::OnSubscriptionPurchased);
  // The countdown's end turns the bought face into the chest, and taking the reward turns it back.
  SubscriptionRewards::timerExpired.Add(this, &UISubscriptionButton::UpdateView);
  SubscriptionRewards::rewardTaken.Add(this, &UISubscriptionButton::UpdateView);
  IAPStoreManager::onIapInitialized.Add(this, &UISubscriptionButton::UpdateView);
}

void UISubscriptionButton::OnDisabled() {
  ::Subscriptions::subscriptionPurchased.Remove(this, &UISubscriptionButton::OnSubscriptionPurchased);
  SubscriptionRewards::timerExpired.Remove(this, &UISubscriptionButton::UpdateView);
  SubscriptionRewards::rewardTaken.Remove(this, &UISubscriptionButton::UpdateView);
  IAPStoreManager::onIapInitialized.Remove(this, &UISubscriptionButton::UpdateView);
}

bool UISubscriptionButton::IsChestReady() const {
  // Initialization is asked first, because CanTakeReward compares against a date that is not
  // loaded before then.
  return subscriptions->Rewards()->IsInitialized() && subscriptions->Rewards()->CanTakeReward();
}

void UISubscriptionButton::UpdateView() {
  bool isSubscribed = subscriptions->IsSubscribed();
  defaultState->SetActive(!isSubscribed);
  glow->SetEnabled(!isSubscribed);
  chestState->SetActive(IsChestReady());
  // A ready chest implies a subscription, so exactly one of the three states is active.
  boughtState->SetActive(isSubscribed && !IsChestReady());
}

void UISubscriptionButton::OnButtonClick() {
  // The chest must be tested before the subscription: a subscriber with a ready chest passes both
  // tests and would otherwise get the info window.
  if (IsChestReady()) {
    subscriptions->Rewards()->TakeReward();
  } else if (subscriptions->IsSubscribed()) {
    WindowManager::CreateWindowImmediate(WindowHandler::UISubscriptionBoughtInfoWindow.AsBase());
    SubscriptionAnalytic::OnActiveWindowOpen();
  } else if (subscriptions->IsPromoWatched()) {
    WindowManager::CreateWindowImmediate(WindowHandler::UISubscriptionWindow.AsBase());
  } else {
    // Only a player who has neither subscribed nor watched the promo is sent to its scene.
    LoadingScreen::instance->LoadScene(ToText(SceneIndex::VipPromoScene), false);
  }
}

}  // namespace UI::Subscriptions
