#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/content/Asset.h"

namespace Logic::IAP {

// Least form: the product, title and price of a pack.
class SpecialPackIAPData : public Asset {
 public:
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads;
  std::string discountPrice, tittleNameKey;
  FIELDS(SpecialPackIAPData, Asset, purchaseType, discountPrice, tittleNameKey)
};

}  // namespace Logic::IAP
