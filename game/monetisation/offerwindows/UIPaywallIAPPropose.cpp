/*
 * Opens the window that sells a pack from PaywallIAPLogic. OnStart hooks the button, takes the
 * current pack and, if TakeOffer accepts it, fills the cells and the main picture, reports the
 * opening and passes the remaining time on. BuyPaywallIAP sends the inherited product back to the
 * same logic object.
 */
#include "game/monetisation/offerwindows/UIPaywallIAPPropose.h"

#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offerwindows/UIPaywallIAPItem.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"

namespace UICanvas::Window {

Logic::IAP::OfferEvents UIPaywallIAPPropose::Events() const { return Logic::IAP::PaywallIAPLogic::Events(); }

void UIPaywallIAPPropose::OnStart() {
  buyButton->clicked.Add(this, &UIPaywallIAPPropose::BuyPaywallIAP);
  Logic::IAP::PaywallIAPLogic& paywall = *IAPStoreManager::instance->paywallIAP;
  Ref<Logic::IAP::PaywallIAPData> currentData = paywall.GetItemToShow();
  if (!TakeOffer(currentData)) return;
  for (int i = 0; i < std::ssize(iapItems); i++) {
    // With four cells and three goods, cells 0 to 2 are filled and cell 3 is hidden. Goods beyond
    // the last cell are not shown.
    if (i < currentData->Count())
      iapItems[i]->SetItemData(currentData->Item(i), nullptr);
    else
      iapItems[i]->DisableItem();
  }
  mainItemImage->sprite = currentData->mainImage;
  GameMessages::PaywallIAP_IAPWindow_Open(ToText(product));
  FollowAndShow(paywall.GetCurrentTimer(), 0.5f);
}

void UIPaywallIAPPropose::BuyPaywallIAP() {
  BeginPurchase();
  IAPStoreManager::instance->paywallIAP->BuyPaywallIAP(product);
  GameMessages::PaywallIAP_IAPWindow_BuyClick(ToText(product));
}

}  // namespace UICanvas::Window
