#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/currencyshop/data/BankId.h"
#include "runtime/graphics/Sprite.h"

// A pack of jewels that the store sells. One without a weekend offer names its usual product twice.
class DonateJewelData : public Asset {
 public:
  BankId bankId = BankId::None;
  int purchaseCount = 0;
  std::string defaultPrice, defaultPriceWeekend;  // shown until the store has told its own
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads, weekendPurchaseType = PurchaseType::PRODUCT_no_ads;
  int weekendDiscount = 0;  // in percent; below 1 there is no weekend offer
  Ref<Sprite> itemIcon;
  FIELDS(DonateJewelData, Asset, bankId, purchaseCount, defaultPrice, defaultPriceWeekend, purchaseType,
         weekendPurchaseType, weekendDiscount, itemIcon)
};
