/*
 * Copies the next chest's date and the promo flag from the live subscription objects into a save
 * record and back. Both directions need IAPStoreManager's instance to exist.
 */
#include "game/monetisation/subscriptions/SubscriptionSaveContainer.h"

#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/subscriptions/SubscriptionRewards.h"
#include "game/monetisation/subscriptions/Subscriptions.h"

void SubscriptionSaveContainer::CollectData() {
  Subscriptions& subscriptions = *IAPStoreManager::instance->subscriptions;
  RewardDate = subscriptions.Rewards()->NextRewardDate().ToStored();
  PromoWatched = subscriptions.IsPromoWatched();
}

void SubscriptionSaveContainer::OverrideData() const {
  Subscriptions& subscriptions = *IAPStoreManager::instance->subscriptions;
  // Text that does not parse as a date makes the chest due now.
  subscriptions.Rewards()->OverrideSave(RewardDate);
  subscriptions.OverrideSave(PromoWatched);
}
