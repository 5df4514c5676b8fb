#pragma once
#include "game/monetisation/offerwindows/ATimedOfferWindow.h"

class Image;

namespace UICanvas::Window {

class UIPaywallIAPItem;

// Proposes a pack after a day was lost several times. Its opening starts the offer's countdown.
class UIPaywallIAPPropose : public ATimedOfferWindow {
 public:
  Ref<Image> mainItemImage;
  std::vector<Ref<UIPaywallIAPItem>> iapItems;
  FIELDS(UIPaywallIAPPropose, ATimedOfferWindow, mainItemImage, iapItems)

  void BuyPaywallIAP();

  void OnStart() override;

 protected:
  Logic::IAP::OfferEvents Events() const override;
};

}  // namespace UICanvas::Window
