/*
 * Fills the special pack's window once at start and passes the buy click on to specialPackIAP.
 * OnStart asks for the pack to show, draws its goods, title and picture, reports the opening and
 * then follows the pack's timer.
 */
#include "game/monetisation/offerwindows/UISpecialPackIAPPropose.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/offerwindows/UIPaywallIAPItem.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

Logic::IAP::OfferEvents UISpecialPackIAPPropose::Events() const { return Logic::IAP::SpecialPackIAPLogic::Events(); }

void UISpecialPackIAPPropose::OnStart() {
  buyButton->clicked.Add(this, &UISpecialPackIAPPropose::BuySpecialPackIAP);
  Logic::IAP::SpecialPackIAPLogic& packs = *IAPStoreManager::instance->specialPackIAP;
  Ref<Logic::IAP::SpecialPackIAPData> currentData = packs.GetItemToShow();
  // A refused offer ends here, before currentData is dereferenced, so neither the open message nor
  // WindowShowed goes out for it.
  if (!TakeOffer(currentData)) return;
  ShowPackGoods(iapItems, *currentData);
  tittleText->text = LocalizationManager::GetTextByKey(currentData->tittleNameKey);
  mainItemImage->sprite = currentData->mainImage;
  GameMessages::SpecialPackIAP_IAPWindow_Open(ToText(product));
  packs.WindowShowed();
  FollowAndShow(packs.GetCurrentTimer(), 0.35f);
}

void UISpecialPackIAPPropose::BuySpecialPackIAP() {
  // Comes before the store call, so that the window is already in its purchasing state when an
  // answer arrives.
  BeginPurchase();
  IAPStoreManager::instance->specialPackIAP->BuySpecialPackIAP(product);
  GameMessages::SpecialPackIAP_IAPWindow_BuyClick(ToText(product));
}

}  // namespace UICanvas::Window
