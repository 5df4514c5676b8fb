/*
 * Keeps a table of purchase kinds with their store ids and prices. AddItem has to register the
 * kinds first; CollectInfo then takes each price from the store, and ReadSwitch decides for all of
 * them together whether local prices may be shown. The getters only look up what was stored.
 */
#include "game/monetisation/store/IAPPriceData.h"

#include <cmath>

#include "game/data/records/PurchaseType.h"
#include "game/services/config/RemoteConfig.h"
#include "runtime/platform/store/StoreService.h"
#include "runtime/text/Format.h"

void IAPPriceData::AddItem(PurchaseType type, const std::string& id) {
  if (!Find(type)) Items.emplace_back(type, PurchaseInfo{});
  // Looked up again because emplace_back may have moved the entries. A kind that is already known
  // gets the new id and keeps its price.
  Find(type)->ID = id;
}

std::string IAPPriceData::GetID(PurchaseType type) {
  std::string id;
  if (!TryGetID(type, id)) throw std::out_of_range("no product was found for " + ToText(type));
  return id;
}

bool IAPPriceData::TryGetID(PurchaseType type, std::string& id) {
  const PurchaseInfo* info = Find(type);
  // On failure the caller's id is emptied, not left as it was.
  id = info ? info->ID : "";
  return info;
}

PurchaseType IAPPriceData::GetType(const std::string& id) {
  for (const auto& [type, info] : Items)
    if (info.ID == id) return type;
  return PurchaseType::PRODUCT_no_ads;
}

void IAPPriceData::CollectInfo(const StoreService& controller) {
  for (auto& [type, info] : Items) {
    const StoreProduct* product = controller.WithID(info.ID);
    if (!product) {
      info = {info.ID, "1000.10", 1000.1, "UAH"};
      continue;
    }
    info = {info.ID, FormatNumber(product->localizedPrice), product->localizedPrice, product->isoCurrencyCode};
  }
  // Removed first so that a repeated CollectInfo leaves one registration. The direct call after it
  // covers a config that was activated before.
  RemoteConfig::activated.Remove(&ReadSwitch);
  RemoteConfig::activated.Add(&ReadSwitch);
  ReadSwitch();
}

void IAPPriceData::ReadSwitch() {
  constexpr double tooLongForALabel = 10000;
  remoteChangePrice = RemoteConfig::GetBool("IAP_LocalPrice_Allowed", false);
  // One long price turns local prices off for all kinds: 9999.99 still passes, 10000 does not.
  localPrice = remoteChangePrice && std::ranges::none_of(Items, [](const auto& item) {
                 return item.second.PurchasePrice >= tooLongForALabel;
               });
}

std::string IAPPriceData::GetLocalisedPrice(PurchaseType type) { return Find(type) ? Find(type)->localizedPrice : ""; }

std::string IAPPriceData::GetLocalizedCurrencySymbol(PurchaseType type) {
  return Find(type) ? Find(type)->PurchaseSymbol : "";
}

std::string IAPPriceData::GetLocalizedPriceFromPercent(PurchaseType type, float percent) {
  const PurchaseInfo* info = Find(type);
  // The percent is a share, not a number out of 100, and must be above 0: a price of 4.99 at 0.5
  // gives 9.98, which is rounded to 10 and written with two decimals.
  return info ? FormatNumberFixed(std::nearbyint(static_cast<float>(info->PurchasePrice) / percent), "F2") : "";
}

// The pointer leads into Items, so it must not be kept across an AddItem of a new kind.
IAPPriceData::PurchaseInfo* IAPPriceData::Find(PurchaseType type) {
  for (auto& [known, info] : Items)
    if (known == type) return &info;
  return nullptr;
}
