#pragma once
#include "game/core/util/Singleton.h"

namespace Model {
enum class CurrencyType : int;
}
class GameCurrencyItem;

// The one way to read and change gold and jewels. Whoever spends checks first.
class GameCurrencyManager : public Singleton<GameCurrencyManager> {
 public:
  std::vector<Ref<GameCurrencyItem>> currencyItems;
  FIELDS(GameCurrencyManager, Singleton, currencyItems)

  Ref<GameCurrencyItem> FindCurrency(Model::CurrencyType type) const;
  int GetCurrencyCount(Model::CurrencyType type) const;
  bool CheckCurrency(Model::CurrencyType type, int targetCount) const;

  // Each raises ON_CURRENCY_AMOUNT_CHANGED, also when nothing has changed.
  void AddCurrency(Model::CurrencyType type, int targetCount);
  void SubtractCurrency(Model::CurrencyType type, int targetCount);
  void OverrideCurrency(Model::CurrencyType type, int targetCount);

  void OnStart() override;

 private:
  Routine InitializeItems();
  void Change(Model::CurrencyType type, void (GameCurrencyItem::*operation)(int), int count);
};
