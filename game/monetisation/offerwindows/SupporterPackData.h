#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/content/Asset.h"

namespace Model {

// Least form: the product and the price texts of a supporter pack.
class SupporterPackData : public Asset {
 public:
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads;
  std::string initialDiscount, percentText;
  FIELDS(SupporterPackData, Asset, purchaseType, initialDiscount, percentText)
};

}  // namespace Model
