#pragma once
#include "runtime/content/Asset.h"

ENUM_AHEAD(PurchaseType)
class Sprite;

namespace Logic::IAP {

// What every offer for real money says of its price. The texts, in dollars, stand in for the store's own.
class PaidOfferData : public Asset {
 public:
  ::PurchaseType purchaseType{};            // no adverts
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
