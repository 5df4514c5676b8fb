/*
 * Routes each request for a currency to the item that holds it and tells the rest of the game
 * about changes. The balances are loaded shortly after the start by a routine. Reads answer for a
 * currency without an item as if the player had none; changes pass through Change, which raises
 * the event.
 */
#include "game/economy/currency/GameCurrencyManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/economy/currency/GameCurrencyItem.h"
#include "game/monetisation/analytics/Analytics.h"

void GameCurrencyManager::OnStart() { StartRoutine(InitializeItems()); }

// The default balances depend on the player's progress, which is read in the first frame.
Routine GameCurrencyManager::InitializeItems() {
  co_await RealSeconds(0.02f);
  for (Ref<GameCurrencyItem> item : currencyItems) item->InitializeItem();
  // Comes after the loop, so that the items have been initialized when it is called.
  Grindle::Assets::Scripts::Analytics::Analytics::Player_gold();
}

Ref<GameCurrencyItem> GameCurrencyManager::FindCurrency(Model::CurrencyType type) const {
  for (Ref<GameCurrencyItem> item : currencyItems)
    if (item->CurrencyType() == type) return item;
  return nullptr;
}

int GameCurrencyManager::GetCurrencyCount(Model::CurrencyType type) const {
  Ref<GameCurrencyItem> item = FindCurrency(type);
  return item ? item->CurrencyCount() : 0;
}

bool GameCurrencyManager::CheckCurrency(Model::CurrencyType type, int targetCount) const {
  Ref<GameCurrencyItem> item = FindCurrency(type);
  // A currency without an item is never enough, not even for 0.
  return item && item->CheckCurrencyCount(targetCount);
}

void GameCurrencyManager::AddCurrency(Model::CurrencyType type, int targetCount) {
  Change(type, &GameCurrencyItem::AddCurrency, targetCount);
}

void GameCurrencyManager::SubtractCurrency(Model::CurrencyType type, int targetCount) {
  Change(type, &GameCurrencyItem::SubtractCurrency, targetCount);
}

void GameCurrencyManager::OverrideCurrency(Model::CurrencyType type, int targetCount) {
  Change(type, &GameCurrencyItem::OverrideCurrency, targetCount);
}

void GameCurrencyManager::Change(Model::CurrencyType type, void (GameCurrencyItem::*operation)(int), int count) {
  // A call through a member pointer is still virtual, so gold's own overrides run.
  if (Ref<GameCurrencyItem> item = FindCurrency(type)) (item.Get()->*operation)(count);
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, {{"type", type}});
}
