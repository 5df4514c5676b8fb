/*
 * Answers whether a subscription is active and switches the boosters to match. A purchase updates
 * its entry in activeSubscriptions, notifies listeners and then rechecks each booster; a loaded
 * save rechecks only those that depend on stored data. The promo flag is kept in storage, apart
 * from the subscription state.
 */
#include "game/monetisation/subscriptions/Subscriptions.h"

#include "game/core/events/EventManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/subscriptions/ASubscriptionBooster.h"
#include "game/monetisation/subscriptions/SubscriptionAnalytic.h"
#include "game/monetisation/subscriptions/SubscriptionList.h"
#include "game/monetisation/subscriptions/SubscriptionRewards.h"
#include "runtime/storage/Saved.h"

bool Subscriptions::IsSubscribed() const {
  // Before initialization, and with an empty list, the answer is no.
  return isInitialized && std::ranges::any_of(activeSubscriptions, &IAPSubscription::IsPurchased);
}

IAPSubscription* Subscriptions::WithId(PurchaseType type) const {
  auto found = std::ranges::find(activeSubscriptions, type, &IAPSubscription::Type);
  return found == activeSubscriptions.end() ? nullptr : found->get();
}

IAPSubscription* Subscriptions::WithId(const std::string& purchaseId) const {
  auto found = std::ranges::find(activeSubscriptions, purchaseId, &IAPSubscription::ProductId);
  return found == activeSubscriptions.end() ? nullptr : found->get();
}

void Subscriptions::SubscriptionPurchased(const std::string& id) {
  PurchaseType type = IAPPriceData::GetType(id);
  // These two types are no subscription, so they reach neither the boosters nor the events.
  if (type == PurchaseType::PRODUCT_no_ads || type == PurchaseType::NONE) return;
  // The entry is updated first, because the listeners and CheckBoosters ask IsSubscribed. A type
  // that is not in the list still raises the events.
  if (IAPSubscription* subscription = WithId(type)) subscription->OnSubscriptionPurchased();
  subscriptionPurchased(type);
  CheckBoosters();
  SubscriptionAnalytic::OnSubscriptionBought(type);
  EventManager::noAdsBought();
}

void Subscriptions::CheckBoosters() {
  for (Ref<ASubscriptionBooster> booster : boosters) Switch(*booster);
}

void Subscriptions::OnGameSaveLoaded() {
  for (Ref<ASubscriptionBooster> booster : boosters)
    if (booster->InfluencedByPersistansStorage()) Switch(*booster);
}

void Subscriptions::Switch(ASubscriptionBooster& booster) const {
  if (IsSubscribed())
    booster.Activate();
  else
    booster.Deactivate();
}

bool Subscriptions::IsPromoWatched() const { return Saved::GetInt(PromoWatchedSave) == 1; }
// The flag is stored as 1 or 0, and a missing value must not read as 1.
void Subscriptions::OverrideSave(bool promoState) { Saved::SetInt(PromoWatchedSave, promoState); }
