/*
 * Ties a currency type to its text key and icon; a record that sets no type counts as None.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/CurrencyType.h"
#include "runtime/content/Asset.h"

class Sprite;

// How a currency is called and shown.
class CurrencyData : public Asset {
 public:
  Model::CurrencyType currencyType = Model::CurrencyType::None;
  TextKey currencyLocalizationId;
  Ref<Sprite> currencyIcon;
  FIELDS(CurrencyData, Asset, currencyType, currencyLocalizationId, currencyIcon)
};
