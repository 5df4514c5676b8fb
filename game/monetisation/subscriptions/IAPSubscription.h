#pragma once
#include <memory>

enum class PurchaseType : int;

class StoreService;

// One subscription in the store. That it was bought is known for this launch only.
class IAPSubscription {
 public:
  IAPSubscription(PurchaseType type, StoreService& storeController);
  virtual ~IAPSubscription() = default;
  static std::shared_ptr<IAPSubscription> Create(PurchaseType type, StoreService& storeController) {
    return std::make_shared<IAPSubscription>(type, storeController);
  }

  PurchaseType Type() const { return type; }
  const std::string& ProductId() const { return productId; }
  bool IsPurchased() const { return isSubscribed; }
  void BuySubscription();
  virtual void OnSubscriptionPurchased() { isSubscribed = true; }

 private:
  StoreService& storeController;
  PurchaseType type;
  std::string productId;
  bool isValid;  // the store sells it
  bool isSubscribed = false;
};
