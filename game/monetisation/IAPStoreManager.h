#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/PurchaseType.h"

// Least form: nothing has been bought.
class IAPStoreManager : public Singleton<IAPStoreManager> {
  FIELDS(IAPStoreManager, Singleton)

 public:
  // What its subscriptions and its bonus items say, for those who may ask before there is a store.
  static bool HasSubscription() { return false; }
  static bool HasBonusItem(PurchaseType) { return false; }
};
