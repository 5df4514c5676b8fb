#pragma once
#include <string>
#include <vector>

#include "runtime/object/Ref.h"

struct StoreProduct {
  std::string id;
  bool isConsumable = false;
  bool availableToPurchase = false;
  double localizedPrice = 0;
  std::string isoCurrencyCode = {};
  std::string receipt = {};        // empty unless it is owned, or paid and not yet delivered
  std::string transactionId = {};  // of that receipt
};

enum class PurchaseProcessingResult { Complete, Pending };

class StoreService;

// Hears from the store, always on the main thread.
class IStoreListener {
 public:
  virtual ~IStoreListener() = default;
  virtual void OnInitialized(StoreService& controller) = 0;
  virtual void OnInitializeFailed(const std::string& error) = 0;
  // What is not answered as complete is reported again at the next start.
  virtual PurchaseProcessingResult ProcessPurchase(const StoreProduct& product) = 0;
  virtual void OnPurchaseFailed(const StoreProduct& product, const std::string& reason) = 0;
};

// The store that sells for real money.
class StoreService {
 public:
  static StoreService& Current();
  virtual ~StoreService() = default;

  // Of the products it needs the id and the kind. It may never answer.
  virtual void Initialize(Ref<IStoreListener> listener, std::vector<StoreProduct> products) = 0;
  virtual const std::vector<StoreProduct>& Products() const = 0;
  const StoreProduct* WithID(const std::string& id) const {
    for (const StoreProduct& product : Products())
      if (product.id == id) return &product;
    return nullptr;
  }

  virtual void InitiatePurchase(const std::string& id) = 0;
  // Ordered but not yet paid: it is reported again when it is.
  virtual bool IsPurchaseDeferred(const StoreProduct& product) const = 0;

  // Some stores bring back what is owned by themselves, and offer no restoring.
  virtual bool CanRestore() const = 0;
  // Reports each owned product as a purchase, and then that it is done.
  virtual void RestoreTransactions(std::function<void()> done) = 0;
};
