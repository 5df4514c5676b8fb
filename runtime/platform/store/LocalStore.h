#pragma once
#include <set>

#include "runtime/content/Asset.h"
#include "runtime/platform/StandIn.h"
#include "runtime/platform/store/StoreService.h"

// What the local store has on sale; the record is Data/LocalStore.
class LocalStorePrices : public Asset {
 public:
  std::string currency;
  std::map<std::string, int> cents;  // by product
  FIELDS(LocalStorePrices, Asset, currency, cents)
};

// Asks for a confirmation and charges nothing. Its books are Store.json in the data folder. It is the service "store":
//   defer on | off       purchases wait for their payment, which comes with "off" or the next start
//   unavailable ID       takes a product off sale
class LocalStore : public StoreService, public StandIn {
 public:
  LocalStore() : StandIn("store") {}

  void Initialize(Ref<IStoreListener> listener, std::vector<StoreProduct> products) override;
  const std::vector<StoreProduct>& Products() const override { return products; }
  void InitiatePurchase(const std::string& id) override;
  bool IsPurchaseDeferred(const StoreProduct&) const override { return defers; }
  bool CanRestore() const override { return true; }
  void RestoreTransactions(std::function<void()> done) override;
  bool Set(const std::string& setting, const std::string& value) override;

 private:
  struct Order {
    std::string product, transaction;
    int64_t milliseconds = 0;  // since 1970
    bool isFinished = false;
    RECORD(product, transaction, milliseconds, isFinished)
  };
  struct Books {
    int transactions = 0;
    std::vector<Order> orders;  // finished ones of consumable products are struck out
    RECORD(transactions, orders)
  };

  void Sell(const std::string& id);
  void Refuse(const std::string& id, const std::string& reason);
  void Report(const Order& order);
  void ReportUnfinished();
  void Finish(const Order& order);
  void Tell(std::function<void(IStoreListener&)> news);
  void ReadBooks();
  void WriteBooks();
  void UpdateProducts();
  static void AttachReceipt(StoreProduct& product, const Order& order);

  Ref<IStoreListener> listener;
  std::vector<StoreProduct> products;
  std::set<std::string> withdrawn;
  Books books;
  bool defers = false;
};
