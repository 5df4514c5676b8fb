#pragma once
#include "game/core/util/Singleton.h"

namespace Model {
enum class CurrencyType : int;
}
class CurrencyData;
class Sprite;

// Gives each currency's name and icon; nothing for one that it does not know.
class CurrencyDataLoader : public Singleton<CurrencyDataLoader> {
 public:
  std::vector<Ref<CurrencyData>> currencies;
  FIELDS(CurrencyDataLoader, Singleton, currencies)

  static std::string GetCurrencyId(Model::CurrencyType type);  // the key of its name
  static Ref<Sprite> GetCurrencyIcon(Model::CurrencyType type);
  Ref<CurrencyData> GetData(Model::CurrencyType type) const;
};
