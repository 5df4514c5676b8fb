#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"

class StoreService;

// Least form: nobody is subscribed.
class Subscriptions : public Component {
  FIELDS(Subscriptions, Component)

 public:
  static inline Event<PurchaseType> subscriptionPurchased;

  bool IsSubscribed() const { return false; }
  void Initialize(StoreService&) {}
};
