/*
 * Sells jewel packs through the platform's store in two steps. TryPurchaseItem finds the pack and
 * only starts the store's purchase; the jewels are credited in PurchaseCallback, which finds the
 * pack again by the product id. TryGetPrice reads prices from the texts kept with the packs.
 */
#include "game/economy/offers/DonatePanelJewelControl.h"

#include "game/data/records/CurrencyType.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/data/DonateJewelData.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/store/StringPriceExtensions.h"
#include "game/services/saves/AutosavegameManager.h"
#include "runtime/Log.h"

namespace {
// No-ads is also what an unset or unknown product reads as.
bool NamesNoJewels(PurchaseType type) { return type == PurchaseType::PRODUCT_no_ads || type == PurchaseType::NONE; }
}  // namespace

Ref<DonateJewelData> DonatePanelJewelControl::GetData(PurchaseType type) const {
  return FirstPackWith(jewelData, &DonateJewelData::purchaseType, type);
}

Ref<DonateJewelData> DonatePanelJewelControl::GetData(BankId id) const {
  return FirstPackWith(jewelData, &DonateJewelData::bankId, id);
}

// True means that the store was asked, not that anything has been paid or credited.
bool DonatePanelJewelControl::TryPurchaseItem(PurchaseType type, bool isWeekend) {
  Ref<DonateJewelData> pack = GetData(type);
  return pack && AskStoreFor(*pack, isWeekend);
}

bool DonatePanelJewelControl::TryPurchaseItem(BankId id, bool isWeekend) {
  Ref<DonateJewelData> pack = GetData(id);
  return pack && AskStoreFor(*pack, isWeekend && pack->weekendDiscount > 0);
}

bool DonatePanelJewelControl::AskStoreFor(const DonateJewelData& pack, bool atWeekendPrice) {
  if (NamesNoJewels(pack.weekendPurchaseType)) return false;
  IAPStoreManager::instance->BuyJewels(atWeekendPrice ? pack.weekendPurchaseType : pack.purchaseType);
  return true;
}

bool DonatePanelJewelControl::PurchaseCallback(const std::string& productId) {
  PurchaseType type = IAPPriceData::GetType(productId);
  auto pack = std::ranges::find_if(jewelData, [type](const Ref<DonateJewelData>& known) {
    // A pack is known by both its products and gives the same number of jewels whichever of them
    // was bought.
    return known->purchaseType == type || known->weekendPurchaseType == type;
  });
  // An unknown product id reads as no-ads, which could match a pack whose weekend product is
  // unset, so a match alone isn't enough to pay out jewels.
  if (NamesNoJewels(type) || pack == jewelData.end()) return false;

  // It is paid: a listener that fails must not cost the player his jewels.
  Guarded("purchase", [&] { OnItemPurchased(type); });
  // Guarded apart from the call above, so a failure there doesn't keep these listeners from being
  // told.
  Guarded("purchase", [&] { OnItemPurchasedId((*pack)->bankId); });
  GameCurrencyManager::Instance().AddCurrency(Model::CurrencyType::Jewel, (*pack)->purchaseCount);
  // Saving comes after the jewels are added, so that the save includes them.
  AutosavegameManager::Instance().SaveGame();
  AutosavegameManager::Instance().SmartSaveGame();
  return true;
}

bool DonatePanelJewelControl::TryGetPrice(PurchaseType purchase, float& price) const {
  price = 0;
  auto reads = [&](PurchaseType product, const std::string& text) {
    return product == purchase && StringPriceExtensions::TryParsePrice(text, price);
  };
  // Stops at the first product that matches and whose text can be parsed. For a weekend product
  // the pack's full-price text is passed over, since its product differs, and defaultPriceWeekend
  // is read.
  return std::ranges::any_of(jewelData, [&](const Ref<DonateJewelData>& pack) {
    return reads(pack->purchaseType, pack->defaultPrice) || reads(pack->weekendPurchaseType, pack->defaultPriceWeekend);
  });
}
