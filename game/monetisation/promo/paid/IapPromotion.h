#pragma once
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/monetisation/promo/paid/CurrencyPrice.h"
#include "runtime/content/Asset.h"
#include "runtime/object/SceneObject.h"

namespace UI::Iap::Promotions {
struct IapPromotionProduct {
  GamePrizeRewardItem product;
  Ref<SceneObject> presenter;  // a template
  RECORD(product, presenter)

  ShopPanelDataType Type() const { return product.itemType; }
  int Count() const { return product.itemCount; }
};

// Goods that are sold together for less than their price.
struct IapPromotion {
  CurrencyPrice price;
  float discount = 1;  // the share that is paid
  std::vector<IapPromotionProduct> products;
  RECORD(price, discount, products)

  CurrencyPrice DiscountedPrice() const { return price * discount; }
};

class IapPromotionDataHolder : public Asset {
 public:
  IapPromotion promotion;
  Ref<SceneObject> promotionPresenter;
  FIELDS(IapPromotionDataHolder, Asset, promotion, promotionPresenter)
};
}  // namespace UI::Iap::Promotions
