#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/currencyshop/data/BankId.h"
#include "runtime/graphics/Sprite.h"

// A pack of gold that is paid in jewels.
class DonateGoldData : public Asset {
 public:
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads;
  BankId bankId = BankId::None;
  int purchaseCount = 0;
  int fullPriceInJewels = 0, weekendPriceInJewels = 0;
  int weekendDiscount = 0;  // in percent; below 1 there is no weekend offer
  Ref<Sprite> itemIcon;
  FIELDS(DonateGoldData, Asset, purchaseType, bankId, purchaseCount, fullPriceInJewels, weekendPriceInJewels,
         weekendDiscount, itemIcon)
};
