/*
 * Shows a subscriber the button for a periodic reward, or the countdown until it can be taken.
 * OnStart ties the button to the purchase, expiry and taken events, which all end in UpdateView,
 * while ticks change just the countdown text. The view keeps no state of its own and asks the
 * rewards object each time.
 */
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/subscriptions/SubscriptionRewards.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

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

void UISubscriptionRewardButton::OnStart() {
  ::Subscriptions::subscriptionPurchased.Add(this, &UISubscriptionRewardButton::OnSubscriptionPurchased);
  SubscriptionRewards::timerTick.Add(this, &UISubscriptionRewardButton::OnTimerTick);
  SubscriptionRewards::timerExpired.Add(this, &UISubscriptionRewardButton::UpdateView);
  SubscriptionRewards::rewardTaken.Add(this, &UISubscriptionRewardButton::UpdateView);
  UpdateView();
}

void UISubscriptionRewardButton::UpdateView() {
  // Without a subscription the button is hidden and the rewards are not asked at all.
  if (!IAPStoreManager::HasSubscription()) return button->object.SetActive(false);
  Ref<SubscriptionRewards> rewards = IAPStoreManager::instance->subscriptions->Rewards();
  buttonToggle->SetObjectState(!rewards->CanTakeReward());
  // A subscriber's button also stays hidden until the rewards are initialized.
  button->object.SetActive(rewards->IsInitialized());
}

void UISubscriptionRewardButton::OnButtonClick() {
  Ref<SubscriptionRewards> rewards = IAPStoreManager::instance->subscriptions->Rewards();
  // The button stays active during the wait as well, so a click then has to be turned away here.
  if (rewards->CanTakeReward()) rewards->TakeReward();
}

void UISubscriptionRewardButton::OnTimerTick(std::string time) {
  if (button->object.IsActive()) timer->text = time;
}

}  // namespace UI::Subscriptions
