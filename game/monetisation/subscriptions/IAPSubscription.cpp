/*
 * Looks up the product id once, at construction, and starts the store purchase with it; for an
 * unregistered type BuySubscription does nothing.
 */
#include "game/monetisation/subscriptions/IAPSubscription.h"

#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/platform/store/StoreService.h"

// TryGetID writes into productId while isValid is being initialised, so productId must stay
// declared before isValid.
IAPSubscription::IAPSubscription(PurchaseType type, StoreService& storeController)
    : storeController(storeController), type(type), isValid(IAPPriceData::TryGetID(type, productId)) {}

void IAPSubscription::BuySubscription() {
  if (isValid) storeController.InitiatePurchase(productId);
}
