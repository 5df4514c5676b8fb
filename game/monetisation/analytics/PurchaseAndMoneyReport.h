#pragma once
#include <functional>
#include <string>

struct StoreProduct;

// What there is to say about a purchase.
class PurchaseAndMoneyReport {
 public:
  // Not older than 48 hours, by its receipt.
  static bool IsNewPurchase(const StoreProduct& purchase);
};
