#pragma once
#include <functional>
#include <string>

struct StoreProduct;

// What there is to say about a purchase.
class PurchaseAndMoneyReport {
 public:
  static inline std::string exchangeRatesAddress;  // ends in "/"; none is set as the game is shipped

  // Not older than 48 hours, by its receipt.
  static bool IsNewPurchase(const StoreProduct& purchase);
  // What the store's share leaves of it, in dollars; 0 when there is no exchange rate to be had. Calls back once.
  static void CentsInUsdMinusThirtyPercent(std::function<void(double)> callback, const StoreProduct& purchase);
};
