/*
 * Declares the offer that ends adverts as a variant of the gold offer window. It replaces the
 * buying and most of the life cycle, and the flag set by Initialize decides the store product, the
 * price and whether the old price is shown.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/offerwindows/UISpecialOffer.h"

class Button;
class DynamicPurchaseValue;

namespace UICanvas::Window {

// Sells the end of the adverts, with some gold on top.
class UISpecialOfferNoAds : public UISpecialOffer {
 public:
  Ref<Button> buyButton;
  Ref<Text> coinsAmountLabel;
  Ref<DynamicPurchaseValue> oldPriceLabel, priceLabel;
  FIELDS(UISpecialOfferNoAds, UISpecialOffer, buyButton, coinsAmountLabel, oldPriceLabel, priceLabel)

  void Initialize(bool discounted) { isDiscounted = discounted; }  // before it opens
  PurchaseType IapType() const {
    return isDiscounted ? PurchaseType::PRODUCT_no_ads_discount : PurchaseType::PRODUCT_no_ads;
  }
  std::string IapId() const;

  void OnButtonClickQuickBuy() override;
  void OnBuyCancelled(std::string productId) override;
  void BuyCallback(std::string productId);

  void OnCreated() override;
  void OnEnabled() override;
  // The base would load a gold offer here and destroy the window if there was none.
  void OnStart() override {}
  void OnDisabled() override;

 private:
  void Propose();

  // The first flag is set anew at each OnEnabled and read in OnDisabled.
  bool bannerWasShown = false, isDiscounted = false;
};

}  // namespace UICanvas::Window
