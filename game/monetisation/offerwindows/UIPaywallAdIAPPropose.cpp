/*
 * Puts one paid offer from PaywallAdIAPLogic on screen and sends its purchase to the store
 * manager. OnStart hooks the buy button, reports the showing and fetches the offer, and only if
 * TakeOffer accepts it does it fill the window, report the opening and hand over the countdown.
 * BuyPaywallIAP orders and reports the same inherited product.
 */
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offerwindows/ATimedOfferWindow.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"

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

Logic::IAP::OfferEvents UIPaywallAdIAPPropose::Events() const { return Logic::IAP::PaywallAdIAPLogic::Events(); }

void UIPaywallAdIAPPropose::OnStart() {
  buyButton->clicked.Add(this, &UIPaywallAdIAPPropose::BuyPaywallIAP);
  Logic::IAP::PaywallAdIAPLogic& paywall = *IAPStoreManager::instance->paywallAdIap;
  paywall.ItemShowed();
  Ref<Logic::IAP::PaywallAdIAPData> currentData = paywall.GetItemToShow();
  // Nothing below may run without an accepted offer, because every later step reads currentData or
  // announces it as opened.
  if (!TakeOffer(currentData)) return;
  discountHolder->SetActive(currentData->discountAmount != 0);
  oldPriceHolder->SetActive(currentData->discountAmount != 0);
  // The animation is optional. A copy is hung under the holder, so the template itself is not
  // moved by SetPlace.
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
