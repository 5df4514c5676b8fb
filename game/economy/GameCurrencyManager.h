/*
 * Gives one interface to two stores: gold lives in the player's data, jewels in a saved integer.
 * Reads go straight to the store, with no copy held here.
 */
#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/util/Singleton.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "runtime/storage/Saved.h"

// The player's gold and jewels.
// Least form: reads and takes them, without currency items; a new player has no jewels.
class GameCurrencyManager : public Singleton<GameCurrencyManager> {
  FIELDS(GameCurrencyManager, Singleton)

 public:
  int GetCurrencyCount(Model::CurrencyType type) const {
    if (type == Model::CurrencyType::Gold) return Logic::Global::DataManager::instance->GetPlayerMoney();
    return type == Model::CurrencyType::Jewel ? Saved::GetInt(jewelKey) : 0;
  }
  bool CheckCurrency(Model::CurrencyType type, int targetCount) const { return GetCurrencyCount(type) >= targetCount; }
  void SubtractCurrency(Model::CurrencyType type, int targetCount) {
    if (type == Model::CurrencyType::Gold) Logic::Global::DataManager::instance->CheckoutMoney(targetCount);
    // A price above the balance takes nothing, so jewels cannot go negative: 5 jewels and a price
    // of 7 leave 5.
    if (type == Model::CurrencyType::Jewel && targetCount > 0 && CheckCurrency(type, targetCount))
      Saved::SetInt(jewelKey, GetCurrencyCount(type) - targetCount);
    // Raised even if nothing was taken, so listeners should read the balance again.
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, {{"type", type}});
  }

 private:
  // Saved games hold the jewels under this key, so renaming it would lose them.
  static constexpr const char* jewelKey = "PlayerCurrency_Jewel";
};
