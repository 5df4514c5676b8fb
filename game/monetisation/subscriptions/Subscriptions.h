#pragma once
#include "game/monetisation/subscriptions/IAPSubscription.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class ASubscriptionBooster;
class SubscriptionList;
class SubscriptionRewards;

// Knows whether the player is a VIP, and switches his perks. The store sells no subscription at present: nothing fills
// activeSubscriptions, so nobody is subscribed.
class Subscriptions : public Component {
 public:
  static constexpr const char* PromoWatchedSave = "Subscribtion_PromoWatched";
  static inline Event<PurchaseType> subscriptionPurchased;

  Ref<SubscriptionList> subscriptions;
  std::vector<Ref<ASubscriptionBooster>> boosters;
  Ref<SubscriptionRewards> rewards;
  FIELDS(Subscriptions, Component, subscriptions, boosters, rewards)

  bool isInitialized = false;
  std::vector<std::shared_ptr<IAPSubscription>> activeSubscriptions;

  void Initialize(StoreService& /*storeController*/) {}
  bool IsSubscribed() const;
  Ref<SubscriptionRewards> Rewards() const { return rewards; }
  IAPSubscription* WithId(PurchaseType type) const;
  IAPSubscription* WithId(const std::string& purchaseId) const;
  void SubscriptionPurchased(const std::string& id);
  void CheckBoosters();
  void OnGameSaveLoaded();

  bool IsPromoWatched() const;
  void PromoWatched() { OverrideSave(true); }
  void OverrideSave(bool promoState);

 private:
  void Switch(ASubscriptionBooster& booster) const;
};
