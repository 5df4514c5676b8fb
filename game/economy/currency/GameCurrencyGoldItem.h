/*
 * Lets gold be used like any other GameCurrencyItem while DataManager holds the balance, so reads
 * and changes go there and not to the base class's count.
 */
#pragma once
#include "game/core/util/Logger.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/currency/GameCurrencyItem.h"

// Gold is kept with the player's progress; this only passes everything on.
class GameCurrencyGoldItem : public GameCurrencyItem {
  FIELDS(GameCurrencyGoldItem, GameCurrencyItem)

 public:
  std::string GetSaveString() const override { return ""; }
  int GetDefaultValue() const override { return 0; }
  Model::CurrencyType CurrencyType() const override { return Model::CurrencyType::Gold; }
  int CurrencyCount() const override { return Progress().GetPlayerMoney(); }
  // There is nothing to load here; the base would read and save a balance of its own.
  void InitializeItem() override {}
  bool CheckCurrencyCount(int targetCount) const override { return Progress().CheckForEnoughMoney(targetCount); }
  void AddCurrency(int targetCount) override { Progress().AddMoney(targetCount, true); }
  void SubtractCurrency(int targetCount) override { Progress().CheckoutMoney(targetCount); }
  // Gold can't be set outright: the balance stays as it is.
  void OverrideCurrency(int) override { Dev::Logger::LogError("Unsupported"); }

 private:
  static Logic::Global::DataManager& Progress() { return *Logic::Global::DataManager::instance; }
};
