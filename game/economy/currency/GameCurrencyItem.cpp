/*
 * Changes one currency's balance and saves it at once; the first addition or subtraction loads the
 * stored balance if that has not been done.
 */
#include "game/economy/currency/GameCurrencyItem.h"

#include <climits>

#include "runtime/storage/Saved.h"

void GameCurrencyItem::SaveCurrencyCount() { Saved::SetInt(GetSaveString(), CurrencyCount()); }

void GameCurrencyItem::AddCurrency(int targetCount) {
  if (targetCount > 0) ChangeBy(targetCount);
}

void GameCurrencyItem::SubtractCurrency(int targetCount) {
  // A negative amount is ignored, so it can't turn into an addition.
  if (targetCount > 0) ChangeBy(-targetCount);
}

void GameCurrencyItem::OverrideCurrency(int newCount) {
  SetCurrencyCount(std::max(newCount, 0));
  SaveCurrencyCount();
}

void GameCurrencyItem::LoadSave() {
  isLoaded = true;
  if (Saved::Has(GetSaveString())) return SetCurrencyCount(Saved::GetInt(GetSaveString()));
  SetCurrencyCount(GetDefaultValue());
  SaveCurrencyCount();
}

// A purchase left over from the last run may be granted before the manager has read the balances.
void GameCurrencyItem::ChangeBy(int amount) {
  if (!isLoaded) LoadSave();
  // Summed in 64 bits and held to the int range: 2147483647 plus 1 stays 2147483647.
  SetCurrencyCount(static_cast<int>(std::clamp<int64_t>(int64_t{CurrencyCount()} + amount, INT_MIN, INT_MAX)));
  SaveCurrencyCount();
}
