#pragma once

enum class PurchaseType : int;
class StoreService;

// The store's id and the local price of each kind of purchase that is on sale.
class IAPPriceData {
 public:
  struct PurchaseInfo {
    std::string ID;
    std::string localizedPrice;
    double PurchasePrice = 0;
    std::string PurchaseSymbol;  // the currency's code
  };

  static inline std::vector<std::pair<PurchaseType, PurchaseInfo>> Items;  // in the order of their registration
  static inline bool localPrice = false;                                   // may local prices be shown
  static inline bool remoteChangePrice = false;

  static void AddItem(PurchaseType type, const std::string& id);
  static std::string GetID(PurchaseType type);  // throws for one that is not on sale
  static bool TryGetID(PurchaseType type, std::string& id);
  static PurchaseType GetType(const std::string& id);  // 0 for an unknown id, which is also no-ads

  static void CollectInfo(const StoreService& controller);
  // Each is empty for a kind that is not on sale.
  static std::string GetLocalisedPrice(PurchaseType type);
  static std::string GetLocalizedCurrencySymbol(PurchaseType type);
  static std::string GetLocalizedPriceFromPercent(PurchaseType type, float percent);

 private:
  static void ReadSwitch();
  static PurchaseInfo* Find(PurchaseType type);
};
