#pragma once
#include "game/data/records/CurrencyType.h"
#include "runtime/object/Component.h"

// The balance of one currency, saved with each change.
class GameCurrencyItem : public Component {
 public:
  Model::CurrencyType currencyType = Model::CurrencyType::None;
  FIELDS(GameCurrencyItem, Component, currencyType)

  virtual std::string GetSaveString() const = 0;
  virtual int GetDefaultValue() const = 0;  // of a player who has none saved
  virtual Model::CurrencyType CurrencyType() const { return currencyType; }
  virtual int CurrencyCount() const { return currencyCount; }
  virtual void SetCurrencyCount(int count) { currencyCount = count; }  // without saving
  virtual void InitializeItem() { LoadSave(); }
  virtual void SaveCurrencyCount();
  virtual bool CheckCurrencyCount(int targetCount) const { return CurrencyCount() >= targetCount; }
  virtual void AddCurrency(int targetCount);
  virtual void SubtractCurrency(int targetCount);  // also below 0: whoever spends checks first
  virtual void OverrideCurrency(int newCount);

 protected:
  void LoadSave();

  int currencyCount = 0;

 private:
  void ChangeBy(int amount);

  bool isLoaded = false;
};
