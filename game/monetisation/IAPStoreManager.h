#pragma once
#include <set>

#include "game/core/util/Singleton.h"
#include "runtime/platform/store/StoreService.h"

enum class PurchaseType : int;
class Subscriptions;
namespace Logic::IAP {
class BonusLevelIAPLogic;
class PaywallAdIAPLogic;
class PaywallIAPLogic;
class SpecialPackIAPLogic;
namespace RookiePack {
class RookiePacksLogic;
}
}  // namespace Logic::IAP

// Sells for real money, and grants what the store reports as paid. Every purchase also ends the adverts for good.
class IAPStoreManager : public Singleton<IAPStoreManager>, public IStoreListener {
 public:
  static constexpr const char* status_NoADS = "status_noads";

  // The ids in the store; empty until it is started.
  static inline std::string PRODUCT_no_ads, PRODUCT_no_ads_discount, PRODUCT_coins_x2;
  static inline std::string PRODUCT_jewel_1, PRODUCT_jewel_2, PRODUCT_jewel_3, PRODUCT_jewel_4, PRODUCT_jewel_5,
      PRODUCT_jewel_6, PRODUCT_jewel_3_discount, PRODUCT_jewel_5_discount;
  static inline std::string PRODUCT_PACK_1, PRODUCT_PACK_2, PRODUCT_PACK_3;

  static inline Event<> onPurchaseProcessStart, onPurchaseProcessEnd, onIapInitialized;

  Ref<::Subscriptions> subscriptions;
  FIELDS(IAPStoreManager, Singleton, subscriptions)

  // The offers on the same object, from its first frame on.
  Ref<Logic::IAP::BonusLevelIAPLogic> bonusIAP;
  Ref<Logic::IAP::PaywallIAPLogic> paywallIAP;
  Ref<Logic::IAP::PaywallAdIAPLogic> paywallAdIap;
  Ref<Logic::IAP::SpecialPackIAPLogic> specialPackIAP;
  Ref<Logic::IAP::RookiePack::RookiePacksLogic> rookieIAP;

  // What its subscriptions and its bonus items say, for those who may ask before there is a store.
  static bool HasSubscription();
  static bool HasBonusItem(PurchaseType type);

  void InitializePurchasing();
  bool IsInitialized() const { return m_StoreController; }
  bool IsAnyProductBought() const;
  const StoreProduct* GetProduct(PurchaseType type) const;

  // Each start event is followed by an end event. Those that take a kind throw for one that is not on sale.
  void Buy_ProductID(const std::string& productId);
  void BuyProduct(const std::string& id) { Buy_ProductID(id); }
  void Buy_Artifacts(const std::string& productId) { Buy_ProductID(productId); }
  void Buy_no_ads() { Buy_ProductID(PRODUCT_no_ads); }
  void Buy_no_ads_discount() { Buy_ProductID(PRODUCT_no_ads_discount); }
  void Buy_coins_x2() { Buy_ProductID(PRODUCT_coins_x2); }
  void BuyJewels(PurchaseType purchaseType);
  void BuyPaywallIAP(PurchaseType type) { BuyOffer(type, "Trying to buy wrong paywall index"); }
  void BuySpecialPackIAP(PurchaseType type) { BuyPaywallIAP(type); }
  void BuyBattlePass(PurchaseType type) { BuyPaywallIAP(type); }
  void BuyPaywallAdIAP(PurchaseType type) { BuyOffer(type, "Trying to buy wrong paywall ad index"); }
  void BuyFortuneWheelPremium(PurchaseType type) { BuyOffer(type, "Trying to buy wrong fortune wheel index"); }
  void RestorePurchases();

  // True while adverts are to be shown; the other two leave a subscription aside.
  bool Status_Ads_Purchase() const { return !HasSubscription() && Loc_Status_Ads_Purchase; }
  bool Status_Ads_PurchaseRaw() const { return Loc_Status_Ads_Purchase; }
  bool IsAdsEnabled() const;
  void Inspection_NoADSButton();

  // These grant.
  void Bouth_ADS();
  void Return_X2_Purch();
  void Return_start_pack_Purch();
  void Return_middle_pack_Purch();
  void Return_top_pack_Purch();
  void Buy_Coins(int /*count_coins*/) { Bouth_ADS(); }
  void Buy_Artifacts(const std::string& productId, int amount_artifacts);

  OPERATIONS(Component, Buy_ProductID, Buy_no_ads, Buy_no_ads_discount, Buy_coins_x2, RestorePurchases)

  void OnInitialized(StoreService& controller) override;
  void OnInitializeFailed(const std::string&) override {}
  PurchaseProcessingResult ProcessPurchase(const StoreProduct& product) override;
  void OnPurchaseFailed(const StoreProduct& product, const std::string& reason) override;

  void OnStart() override;

 private:
  template <class Offer>
  Ref<Offer> AdoptOffer(const std::string& warningWhenMissing);
  void BuyOffer(PurchaseType type, const std::string& complaint);
  bool ReceiveProduct(const std::string& id);  // false when nothing could deliver it
  bool Grant(const std::string& id);
  template <class Offers>
  bool GrantOffer(Ref<Offers> offers, const std::string& id);
  void GrantGoldDoubling();
  bool GrantJewels(const std::string& id);
  bool GrantTankPack(const std::string& id);

  StoreService* m_StoreController = nullptr;
  bool Loc_Status_Ads_Purchase = true;
  bool userClickedOnPurchase = false;  // otherwise what arrives counts as restored
  std::set<std::string> deliveredTransactions;
};
