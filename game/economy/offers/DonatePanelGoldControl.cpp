/*
 * Exchanges jewels for a pack of gold. A purchase finds its pack by purchase type or bank id, and
 * Sell then checks the purse, moves both currencies and tells the listeners.
 */
#include "game/economy/offers/DonatePanelGoldControl.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/currencyshop/data/DonateGoldData.h"

Ref<DonateGoldData> DonatePanelGoldControl::GetData(PurchaseType type) const {
  return FirstPackWith(goldData, &DonateGoldData::purchaseType, type);
}

Ref<DonateGoldData> DonatePanelGoldControl::GetData(BankId id) const {
  return FirstPackWith(goldData, &DonateGoldData::bankId, id);
}

bool DonatePanelGoldControl::TryPurchaseItem(PurchaseType type, bool isWeekend) {
  Ref<DonateGoldData> pack = GetData(type);
  return pack && Sell(*pack, isWeekend && pack->weekendDiscount > 0);
}

bool DonatePanelGoldControl::TryPurchaseItem(BankId id, bool isWeekend) {
  Ref<DonateGoldData> pack = GetData(id);
  return pack && Sell(*pack, isWeekend);
}

// The check comes before any change, so a refusal leaves the purse as it was. After it the order
// matters: the refresh and OnItemPurchased come once the gold is added, so that listeners read the
// new sum. Listeners get the pack's purchase type even when it was bought by bank id.
bool DonatePanelGoldControl::Sell(const DonateGoldData& pack, bool atWeekendPrice) {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  using Model::CurrencyType;
  GameCurrencyManager& purse = GameCurrencyManager::Instance();
  int price = atWeekendPrice ? pack.weekendPriceInJewels : pack.fullPriceInJewels;
  if (!purse.CheckCurrency(CurrencyType::Jewel, price)) return false;

  purse.SubtractCurrency(CurrencyType::Jewel, price);
  Analytics::Ingame_purchase(ToText(pack.bankId), 1, Analytics::IngamePurchaseType::DonatePanelItem,
                             CurrencyType::Jewel, price);
  purse.AddCurrency(CurrencyType::Gold, pack.purchaseCount);
  EventManager::TriggerEvent(GameEventType::ON_GOLD_FORCE_REFRESH);
  OnItemPurchased(pack.purchaseType);
  return true;
}
