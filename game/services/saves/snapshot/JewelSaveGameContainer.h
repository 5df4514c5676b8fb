#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"

namespace Model::Savegames {
// The jewels, on their way into or out of a saved game.
struct JewelSaveGameContainer {
  int amountJewels = 0;

  void CollectData() { amountJewels = GameCurrencyManager::Instance().GetCurrencyCount(CurrencyType::Jewel); }
  void OverwriteData() const { GameCurrencyManager::Instance().OverrideCurrency(CurrencyType::Jewel, amountJewels); }
};
}  // namespace Model::Savegames
