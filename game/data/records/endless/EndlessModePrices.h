/*
 * Plain data: each pack has a picture, a count and a price in one currency.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "runtime/graphics/Sprite.h"

struct EndlessModePriceItem {
  Ref<Sprite> itemSprite;
  // Until its file sets them, a pack costs 0 in no currency.
  Model::CurrencyType itemPurchaseCurrency = Model::CurrencyType::None;
  int itemPurchaseCost = 0;
  int itemCount = 0;
  RECORD(itemSprite, itemPurchaseCurrency, itemPurchaseCost, itemCount)
};

// The two packs of tickets for the endless mode.
class EndlessModePrices : public Asset {
 public:
  EndlessModePriceItem ticketSmallPrice, ticketBigPrice;
  FIELDS(EndlessModePrices, Asset, ticketSmallPrice, ticketBigPrice)
};
