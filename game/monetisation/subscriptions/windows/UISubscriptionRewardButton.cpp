#include "game/monetisation/subscriptions/windows/UISubscriptionRewardButton.h"

#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/subscriptions/SubscriptionRewards.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Subscriptions {

void UISubscriptionRewardButton::OnStart() {
  ::Subscriptions::subscriptionPurchased.Add(this, &UISubscriptionRewardButton::OnSubscriptionPurchased);
  SubscriptionRewards::timerTick.Add(this, &UISubscriptionRewardButton::OnTimerTick);
  SubscriptionRewards::timerExpired.Add(this, &UISubscriptionRewardButton::UpdateView);
  SubscriptionRewards::rewardTaken.Add(this, &UISubscriptionRewardButton::UpdateView);
  UpdateView();
}

void UISubscriptionRewardButton::UpdateView() {
  if (!IAPStoreManager::HasSubscription()) return button->object.SetActive(false);
  Ref<SubscriptionRewards> rewards = IAPStoreManager::instance->subscriptions->Rewards();
  buttonToggle->SetObjectState(!rewards->CanTakeReward());
  button->object.SetActive(rewards->IsInitialized());
}

void UISubscriptionRewardButton::OnButtonClick() {
  Ref<SubscriptionRewards> rewards = IAPStoreManager::instance->subscriptions->Rewards();
  if (rewards->CanTakeReward()) rewards->TakeReward();
}

void UISubscriptionRewardButton::OnTimerTick(std::string time) {
  if (button->object.IsActive()) timer->text = time;
}

}  // namespace UI::Subscriptions
