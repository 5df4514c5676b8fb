#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/content/Asset.h"

class Sprite;

namespace Logic::IAP {

// What every offer for real money says of its price. The texts, in dollars, stand in for the store's own.
class PaidOfferData : public Asset {
 public:
  ::PurchaseType purchaseType = ::PurchaseType::PRODUCT_no_ads;
  std::string initialPrice, discountPrice;  // before and after the discount
  float discountAmount = 0;                 // percent
  std::string iosInitialPrice, iosDiscountPrice;
  float iosDiscountAmount = 0;
  Ref<Sprite> menuIcon;
  FIELDS(PaidOfferData, Asset, purchaseType, initialPrice, discountPrice, discountAmount, iosInitialPrice,
         iosDiscountPrice, iosDiscountAmount, menuIcon)

 protected:
  void ValidateProduct(const std::string& kind) const;
};

}  // namespace Logic::IAP
