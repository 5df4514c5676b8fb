/*
 * Registers a fixed catalogue with the store, starts purchases and turns reported payments into
 * goods. A purchase runs from Buy_ProductID through the store to ProcessPurchase, on to
 * ReceiveProduct, and then to Grant, which picks the delivery by the catalogue's ware. Two saved
 * marks outlive a run of the game: one for an order that was placed, one for the last delivery of
 * a consumable. The flag userClickedOnPurchase decides whether what arrives counts as bought or as
 * restored. Nothing can be sold until InitializePurchasing has run and the store has answered with
 * OnInitialized.
 */
#include "game/monetisation/IAPStoreManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/Logger.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/offers/DonatePanelJewelControl.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/ZELKAnalyticsManager.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/storage/Saved.h"

namespace {
// Picks the branch of Grant. Jewels are also the one ware registered as consumable, and NoAds
// needs nothing beyond the end of the adverts.
enum class Ware { NoAds, GoldDoubling, Jewels, TankPack, Offer };

// The published pointer names the static string that gets the id at start; it stays null for
// products that have no such string.
struct CatalogueEntry {
  const char* id;
  PurchaseType type;
  Ware ware;
  std::string* published = nullptr;
};

// A product must stand here to be registered with the store and to have its price data. Grant
// takes an id that is not listed as one that others deliver, and reports success for it.
const CatalogueEntry catalogue[] = {
    {"no_ads", PurchaseType::PRODUCT_no_ads, Ware::NoAds, &IAPStoreManager::PRODUCT_no_ads},
    {"no_ads_discount", PurchaseType::PRODUCT_no_ads_discount, Ware::NoAds, &IAPStoreManager::PRODUCT_no_ads_discount},
    {"product_iap_paywall_1", PurchaseType::PRODUCT_coins_x2, Ware::GoldDoubling, &IAPStoreManager::PRODUCT_coins_x2},
    {"product_jewel_1", PurchaseType::PRODUCT_jewel_1, Ware::Jewels, &IAPStoreManager::PRODUCT_jewel_1},
    {"product_jewel_2", PurchaseType::PRODUCT_jewel_2, Ware::Jewels, &IAPStoreManager::PRODUCT_jewel_2},
    {"product_jewel_3", PurchaseType::PRODUCT_jewel_3, Ware::Jewels, &IAPStoreManager::PRODUCT_jewel_3},
    {"product_jewel_4", PurchaseType::PRODUCT_jewel_4, Ware::Jewels, &IAPStoreManager::PRODUCT_jewel_4},
    {"product_jewel_5", PurchaseType::PRODUCT_jewel_5, Ware::Jewels, &IAPStoreManager::PRODUCT_jewel_5},
    {"product_jewel_6", PurchaseType::PRODUCT_jewel_6, Ware::Jewels, &IAPStoreManager::PRODUCT_jewel_6},
    {"product_jewel_3_discount", PurchaseType::PRODUCT_jewel_3_discount, Ware::Jewels,
     &IAPStoreManager::PRODUCT_jewel_3_discount},
    {"product_jewel_5_discount", PurchaseType::PRODUCT_jewel_5_discount, Ware::Jewels,
     &IAPStoreManager::PRODUCT_jewel_5_discount},
    {"product_pack_1", PurchaseType::PRODUCT_PACK_1, Ware::TankPack, &IAPStoreManager::PRODUCT_PACK_1},
    {"product_pack_2", PurchaseType::PRODUCT_PACK_2, Ware::TankPack, &IAPStoreManager::PRODUCT_PACK_2},
    {"product_pack_3", PurchaseType::PRODUCT_PACK_3, Ware::TankPack, &IAPStoreManager::PRODUCT_PACK_3},
    {"product_paywall_1", PurchaseType::PRODUCT_paywall_1, Ware::Offer},
    {"product_paywall_2", PurchaseType::PRODUCT_paywall_2, Ware::Offer},
    {"product_paywall_3", PurchaseType::PRODUCT_paywall_3, Ware::Offer},
    {"product_starter_pack_1", PurchaseType::PRODUCT_starterPack_1, Ware::Offer},
    {"product_starter_pack_2", PurchaseType::PRODUCT_starterPack_2, Ware::Offer}};

// One key per product, so a new delivery replaces the mark of the one before.
std::string DeliveryKey(const StoreProduct& product) { return "LastDelivery_" + product.id; }
// Transaction "T1" with receipt "R1" gives "T1 R1"; the same transaction with another receipt is a
// different delivery.
std::string DeliveryMark(const StoreProduct& product) { return product.transactionId + " " + product.receipt; }

// After a kill between the grant and the store's hearing of it, the store reports the purchase once more.
bool WasDeliveredLast(const StoreProduct& product) {
  // Without a transaction id two payments cannot be told apart, so such a product is never taken
  // for a repeat.
  return !product.transactionId.empty() && Saved::GetText(DeliveryKey(product)) == DeliveryMark(product);
}

// Set when the player orders, removed when the order fails or is granted. It lets GrantOffer
// recognise an order whose payment arrives in a later run.
std::string OrderKey(const std::string& productId) { return "Ordered_" + productId; }

// Owned, or ordered before and still on its way: another order changes nothing about that one.
bool IsInStoresHands(const StoreProduct& product) { return !product.receipt.empty(); }

void DisableAdverts() {
  if (Start_Ads::instance) Start_Ads::instance->DisableAds();
}
}  // namespace

bool IAPStoreManager::HasSubscription() {
  return instance && instance->subscriptions && instance->subscriptions->IsSubscribed();
}

bool IAPStoreManager::HasBonusItem(PurchaseType type) {
  return instance && instance->bonusIAP && instance->bonusIAP->IsItemUnblocked(type);
}

template <class Offer>
Ref<Offer> IAPStoreManager::AdoptOffer(const std::string& warningWhenMissing) {
  // A missing offer leaves its member null and the start goes on.
  Ref<Offer> offer = Get<Offer>();
  if (offer)
    offer->InitializeReference(this);
  else
    GameMessages::Warn(warningWhenMissing);
  return offer;
}

void IAPStoreManager::OnStart() {
  using namespace Logic::IAP;
  // Comes before the store is asked, so that a saved end of the adverts holds even if the store
  // never answers.
  Inspection_NoADSButton();
  InitializePurchasing();
  bonusIAP = AdoptOffer<BonusLevelIAPLogic>("");
  paywallIAP = AdoptOffer<PaywallIAPLogic>("Paywall isn't present!");
  paywallAdIap = AdoptOffer<PaywallAdIAPLogic>("Paywall ad isn't present!");
  specialPackIAP = AdoptOffer<SpecialPackIAPLogic>("Special pack IAP isn't present!");
  rookieIAP = AdoptOffer<RookiePack::RookiePacksLogic>("Rookie pack IAP isn't present!");
}

void IAPStoreManager::InitializePurchasing() {
  if (IsInitialized()) return;
  std::vector<StoreProduct> products;
  for (const CatalogueEntry& entry : catalogue) {
    // Buy_no_ads and its like pass these strings on, and they are empty until this line has run.
    if (entry.published) *entry.published = entry.id;
    IAPPriceData::AddItem(entry.type, entry.id);
    products.push_back({entry.id, entry.ware == Ware::Jewels});
  }
  // The answers come back to this object through OnInitialized, ProcessPurchase and
  // OnPurchaseFailed.
  StoreService::Current().Initialize(this, products);
}

void IAPStoreManager::OnInitialized(StoreService& controller) {
  // A second report replaces the controller but does not repeat the announcements below.
  if (std::exchange(m_StoreController, &controller)) return;
  IAPPriceData::CollectInfo(controller);
  if (subscriptions) subscriptions->Initialize(controller);
  // Status_Ads_Purchase also depends on the subscriptions, which have just been given the store,
  // so the listeners are told to look again.
  Inspection_NoADSButton();
  onIapInitialized();
}

bool IAPStoreManager::IsAnyProductBought() const {
  auto isBought = [](const StoreProduct& product) { return !product.receipt.empty(); };
  // A receipt is what counts as bought; before there is a store the answer is false.
  return IsInitialized() && std::ranges::any_of(m_StoreController->Products(), isBought);
}

const StoreProduct* IAPStoreManager::GetProduct(PurchaseType type) const {
  return IsInitialized() ? m_StoreController->WithID(IAPPriceData::GetID(type)) : nullptr;
}

void IAPStoreManager::Buy_ProductID(const std::string& productId) {
  // Raised before the checks, so each way out owes an end event: at once without a store, from
  // OnPurchaseFailed for a product that is not on sale, otherwise when the store answers.
  onPurchaseProcessStart();
  if (!IsInitialized()) return onPurchaseProcessEnd();
  const StoreProduct* product = m_StoreController->WithID(productId);
  // An unknown id is wrapped in a bare product, so that the listeners still hear which purchase
  // failed.
  if (!product || !product->availableToPurchase)
    return OnPurchaseFailed(product ? *product : StoreProduct{productId}, "ProductUnavailable");
  // ProcessPurchase reads this, so it is set before the store is asked. It stays true afterwards:
  // later arrivals in this run count as bought until a restore begins.
  userClickedOnPurchase = true;
  // Saved before the store is asked, so that a payment that completes after a restart is still
  // known as an order. A product with a receipt gets no new mark, or restoring it later would look
  // like a purchase.
  if (!IsInStoresHands(*product)) Saved::SetInt(OrderKey(productId), 1);
  m_StoreController->InitiatePurchase(productId);
}

void IAPStoreManager::BuyJewels(PurchaseType purchaseType) { Buy_ProductID(IAPPriceData::GetID(purchaseType)); }

void IAPStoreManager::BuyOffer(PurchaseType type, const std::string& complaint) {
  // Refused ahead of Buy_ProductID, so that no start event is raised that would wait for its end.
  if (type == PurchaseType::NONE || type == PurchaseType::PRODUCT_no_ads) return Dev::Logger::LogError(complaint);
  Buy_ProductID(IAPPriceData::GetID(type));
}

void IAPStoreManager::RestorePurchases() {
  onPurchaseProcessStart();
  if (!IsInitialized() || !m_StoreController->CanRestore()) return onPurchaseProcessEnd();
  // What the store reports from here on is restored, which keeps packs from being equipped and is
  // passed on to the listeners of IapProductReceived.
  userClickedOnPurchase = false;
  m_StoreController->RestoreTransactions([self = Ref<IAPStoreManager>(this)] {
    self->userClickedOnPurchase = true;
    onPurchaseProcessEnd();
  });
}

// The store forgets what is answered as complete, so that answer waits until the grant is on the disk.
PurchaseProcessingResult IAPStoreManager::ProcessPurchase(const StoreProduct& product) {
  // The waiting window is released first, whatever becomes of the grant, and a listener that fails
  // cannot stop the delivery.
  Guarded("purchase", onPurchaseProcessEnd);
  // Pending leaves the purchase open in the store, so it is reported again once it can be handled.
  if (!IsInitialized() || m_StoreController->IsPurchaseDeferred(product)) return PurchaseProcessingResult::Pending;
  // The set catches repeats within this run, the saved mark those after a restart. If "T1" is
  // granted but the flush fails, the answer is Pending; when "T1" comes again the set holds it,
  // the grant is skipped and only the flush is tried once more.
  if (!deliveredTransactions.contains(product.transactionId) && !WasDeliveredLast(product)) {
    // Nothing is marked as delivered yet, so the next report tries the grant again.
    if (!ReceiveProduct(product.id)) return PurchaseProcessingResult::Pending;
    if (!product.transactionId.empty()) deliveredTransactions.insert(product.transactionId);
    // Other products get no saved mark, so a restore in a later run can grant them anew.
    if (product.isConsumable) Saved::SetText(DeliveryKey(product), DeliveryMark(product));
    ZELKAnalyticsManager::PaidEventAfterPurchase(product);
  }
  return Saved::Flush() ? PurchaseProcessingResult::Complete : PurchaseProcessingResult::Pending;
}

void IAPStoreManager::OnPurchaseFailed(const StoreProduct& product, const std::string&) {
  // If the player orders again while the first order is on its way, the second one fails with a
  // receipt present, and the mark of the first must stay.
  if (!IsInStoresHands(product)) Saved::Remove(OrderKey(product.id));
  Guarded("purchase", [&] { EventManager::iapPurchaseFailed(product.id); });
  onPurchaseProcessEnd();
}

bool IAPStoreManager::ReceiveProduct(const std::string& id) {
  if (!Grant(id)) {
    GameMessages::Report("Nothing delivers the paid product " + id);
    return false;
  }
  // Happens once per save, at the first purchase that the player made and did not restore; the
  // second key keeps it from happening again.
  if (userClickedOnPurchase && !Saved::Has("SecondShowAuthWindow")) {
    Saved::SetInt("NeedShowSettingsAuthFinger", 1);
    Saved::SetInt("SecondShowAuthWindow", 1);
  }
  // It is granted: a listener that fails must not have the store report it again.
  Guarded("purchase", [&] { paywallIAP->CheckItemsToBlock(); });
  Guarded("purchase", [&] { Grindle::Assets::Scripts::Analytics::Analytics::Payment(id); });
  Guarded("purchase", [&] { EventManager::iapPurchaseCompleted(id); });
  Guarded("purchase", [&] { EventManager::IapProductReceived(id, !userClickedOnPurchase); });
  // Only now, because GrantOffer reads the mark during the grant.
  Saved::Remove(OrderKey(id));
  return true;
}

bool IAPStoreManager::Grant(const std::string& id) {
  auto entry = std::ranges::find_if(catalogue, [&](const CatalogueEntry& known) { return known.id == id; });
  if (entry == std::end(catalogue)) return true;  // the offers grant their own, on the events
  // Jewels, tank packs and offers end the adverts themselves, after they have found someone to
  // deliver. A grant that finds nobody therefore leaves the adverts as they were.
  if (entry->ware == Ware::Jewels) return GrantJewels(id);
  if (entry->ware == Ware::TankPack) return GrantTankPack(id);
  // The second offer is asked only if the first does not sell the product, so it is granted once.
  if (entry->ware == Ware::Offer) return GrantOffer(paywallIAP, id) || GrantOffer(specialPackIAP, id);
  Bouth_ADS();
  if (entry->ware == Ware::GoldDoubling) {
    GrantGoldDoubling();
    if (paywallAdIap) paywallAdIap->OnItemPurchaseComplete(id, !userClickedOnPurchase);
  }
  return true;
}

// What was ordered in an earlier run is no restored purchase: it pays for goods that are owned, as was promised.
template <class Offers>
bool IAPStoreManager::GrantOffer(Ref<Offers> offers, const std::string& id) {
  if (!offers || !offers->Sells(IAPPriceData::GetType(id))) return false;
  Bouth_ADS();
  // The argument says whether it is restored. An order placed before a restart arrives with the
  // click flag false but its mark saved, so false is passed and it counts as bought.
  offers->OnItemPurchaseComplete(id, !userClickedOnPurchase && !Saved::Has(OrderKey(id)));
  return true;
}

// The offers hear of it later, when the window that sold it has had its say.
void IAPStoreManager::GrantGoldDoubling() {
  // Granted at once, not after the wait, so that it is part of what ProcessPurchase writes to the
  // disk.
  Logic::Global::DataManager::instance->BuyMoneyDoubling();
  CallAfter(2, Clock::Game, this, [this] { Return_X2_Purch(); });
}

bool IAPStoreManager::GrantJewels(const std::string& id) {
  // A missing panel and one of another kind both end as null here. The purchase then stays pending
  // and is reported again.
  auto* control =
      dynamic_cast<DonatePanelJewelControl*>(DonatePanelManager::GetItem(DonatePanelType::JewelPropose).Get());
  if (!control) return false;
  Bouth_ADS();
  return control->PurchaseCallback(id);
}

bool IAPStoreManager::GrantTankPack(const std::string& id) {
  auto packs = Logic::IAP::TankPacks::TankPacksManager::instance;
  if (!packs || !packs->ContainsPack(id)) return false;
  Bouth_ADS();
  packs->ReceivePack(id, !userClickedOnPurchase);
  return true;
}

bool IAPStoreManager::IsAdsEnabled() const { return Saved::GetInt(status_NoADS) == 0; }

void IAPStoreManager::Inspection_NoADSButton() {
  // The first run only writes the 0 and keeps the field's default of true. Later runs copy the
  // saved state.
  if (!Saved::Has(status_NoADS)) {
    Saved::SetInt(status_NoADS, 0);
  } else {
    Loc_Status_Ads_Purchase = IsAdsEnabled();
    if (!Loc_Status_Ads_Purchase) DisableAdverts();
  }
  // Raised on each call, even while adverts are still on, so a listener must ask for the state and
  // not take the event as proof of a purchase.
  Guarded("purchase", EventManager::noAdsBought);
}

void IAPStoreManager::Bouth_ADS() {
  // Must be saved first: the inspection below reads it back, so 1 makes IsAdsEnabled false and the
  // cached field follows.
  Saved::SetInt(status_NoADS, 1);
  DisableAdverts();
  Inspection_NoADSButton();
  GameMessages::NoAdsPurchase();
  GameMessages::DonationPurchase("NoAds", false);
}

void IAPStoreManager::Return_X2_Purch() {
  Logic::Global::DataManager::instance->BuyMoneyDoubling();
  paywallAdIap->CheckItemsToBlock();
}

void IAPStoreManager::Return_start_pack_Purch() {
  // A restored pack is passed as autoRestore, for which BuyPack ignores the wish to equip.
  GamePurchaseManager::instance->BuyStarterPack(!userClickedOnPurchase, true);
}

void IAPStoreManager::Return_middle_pack_Purch() {
  GamePurchaseManager::instance->BuyMiddlePack(!userClickedOnPurchase, true);
}

void IAPStoreManager::Return_top_pack_Purch() {
  GamePurchaseManager::instance->BuyEndgamePack(!userClickedOnPurchase, true);
}

// Grants, unlike the overload with one parameter, which starts a purchase. An amount of 20 is the
// only one that ends the adverts.
void IAPStoreManager::Buy_Artifacts(const std::string& productId, int amount_artifacts) {
  if (auto purchases = Logic::Global::GameEvents::GameEventsManager::IngamePurchasesModel())
    purchases->OnArtifactsPurchased(productId);
  if (amount_artifacts == 20) Bouth_ADS();
}
