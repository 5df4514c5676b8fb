/*
 * Looks up a currency's record in the loader's list and returns its name key or icon, or an empty
 * result if the loader or the record is missing.
 */
#include "game/economy/currency/CurrencyDataLoader.h"

#include "game/data/records/CurrencyData.h"
#include "runtime/graphics/Sprite.h"

std::string CurrencyDataLoader::GetCurrencyId(Model::CurrencyType type) {
  Ref<CurrencyData> data = instance ? instance->GetData(type) : nullptr;
  if (!data) return "";
  return data->currencyLocalizationId;
}

Ref<Sprite> CurrencyDataLoader::GetCurrencyIcon(Model::CurrencyType type) {
  Ref<CurrencyData> data = instance ? instance->GetData(type) : nullptr;
  return data ? data->currencyIcon : nullptr;
}

Ref<CurrencyData> CurrencyDataLoader::GetData(Model::CurrencyType type) const {
  // Empty entries are skipped; the first match wins.
  for (Ref<CurrencyData> data : currencies)
    if (data && data->currencyType == type) return data;
  return nullptr;
}
