#include "game/monetisation/offerwindows/UIPaywallAdIAPPropose.h"

#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"

namespace UICanvas::Window {

Logic::IAP::OfferEvents UIPaywallAdIAPPropose::Events() const { return Logic::IAP::PaywallAdIAPLogic::Events(); }

void UIPaywallAdIAPPropose::OnStart() {
  buyButton->clicked.Add(this, &UIPaywallAdIAPPropose::BuyPaywallIAP);
  Logic::IAP::PaywallAdIAPLogic& paywall = *IAPStoreManager::instance->paywallAdIap;
  paywall.ItemShowed();
  Ref<Logic::IAP::PaywallAdIAPData> currentData = paywall.GetItemToShow();
  if (!TakeOffer(currentData)) return;
  discountHolder->SetActive(currentData->discountAmount != 0);
  oldPriceHolder->SetActive(currentData->discountAmount != 0);
  if (currentData->mainAnimationTemplate)
    RectTransform::Of(Copy(currentData->mainAnimationTemplate, animationHolder)->transform).SetPlace({});
  GameMessages::PaywallAdIAP_IAPWindow_Open(ToText(product));
  FollowAndShow(paywall.GetCurrentTimer(), 0.5f);
}

void UIPaywallAdIAPPropose::BuyPaywallIAP() {
  BeginPurchase();
  IAPStoreManager::instance->BuyPaywallAdIAP(product);
  GameMessages::PaywallAdIAP_IAPWindow_BuyClick(ToText(product));
}

}  // namespace UICanvas::Window
