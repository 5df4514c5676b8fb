#pragma once
#include "game/data/progress/DataManager.h"
#include "game/economy/currency/GameCurrencyItem.h"

// The player's jewels. One who has none saved gets what the levels that he has won are worth.
class GameCurrencyJewelItem : public GameCurrencyItem {
 public:
  struct RangedValue {
    int minLevel = 1;  // from 1
    int currencyValue = 0;
    RECORD(minLevel, currencyValue)
  };

  std::vector<RangedValue> defaultValues;  // by rising level
  FIELDS(GameCurrencyJewelItem, GameCurrencyItem, defaultValues)

  std::string GetSaveString() const override { return "PlayerCurrency_Jewel"; }
  int GetDefaultValue() const override {
    int value = 0;
    for (const RangedValue& step : defaultValues) {
      if (Logic::Global::DataManager::instance->GetLevelStatistics(step.minLevel - 1) < 1) break;
      value = step.currencyValue;
    }
    return value;
  }
};
