#pragma once
#include "game/monetisation/offerwindows/ATimedOfferWindow.h"

class Image;

namespace UICanvas::Window {

class UIPaywallIAPItem;

// Shows the starter pack that is on offer, and sells it.
class UISpecialPackIAPPropose : public ATimedOfferWindow {
 public:
  Ref<Text> tittleText;
  Ref<Image> mainItemImage;
  std::vector<Ref<UIPaywallIAPItem>> iapItems;
  FIELDS(UISpecialPackIAPPropose, ATimedOfferWindow, tittleText, mainItemImage, iapItems)

  void BuySpecialPackIAP();

  void OnStart() override;

 protected:
  Logic::IAP::OfferEvents Events() const override;
};

}  // namespace UICanvas::Window
