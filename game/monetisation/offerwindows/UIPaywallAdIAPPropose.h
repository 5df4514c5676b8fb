#pragma once
#include "game/monetisation/offerwindows/ATimedOfferWindow.h"

namespace UICanvas::Window {

// Proposes doubled gold to a player who has watched adverts, with the offer's own animation.
class UIPaywallAdIAPPropose : public ATimedOfferWindow {
 public:
  Ref<SceneObject> discountHolder, oldPriceHolder;  // shown only with a discount
  Ref<Transform> animationHolder;
  FIELDS(UIPaywallAdIAPPropose, ATimedOfferWindow, discountHolder, oldPriceHolder, animationHolder)

  void BuyPaywallIAP();

  void OnStart() override;

 protected:
  Logic::IAP::OfferEvents Events() const override;
};

}  // namespace UICanvas::Window
