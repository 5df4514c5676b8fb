/*
 * Sells the end of adverts through the store, inside the frame of the gold offer window. OnCreated
 * writes the gold bonus and hooks the opening, at which Propose blocks the map's input, reports
 * the offer and fills in the price. A tap disables the button and orders the product, and the
 * answer comes back through the purchase events. OnDisabled removes those subscriptions, frees the
 * input and brings back the banner if it was hidden here.
 */
#include "game/monetisation/offerwindows/UISpecialOfferNoAds.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/offers/NoAdsOfferData.h"
#include "game/economy/offers/IngameProposalManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {

std::string UISpecialOfferNoAds::IapId() const { return IAPPriceData::GetID(IapType()); }

void UISpecialOfferNoAds::OnCreated() {
  // Passes over UISpecialOffer::OnCreated, so the buy button is not made invisible, no advert
  // panel is prepared and the window does not register for rewards.
  AOfferWindow::OnCreated();
  instance = this;
  coinsAmountLabel->text = "+" + std::to_string(IngameProposalManager::instance->noAdsOffer->offerMoneyBonus);
  Opening.Add(Ref(this), [this](IWindow&) {
    if (IsActive()) Propose();  // one that is destroyed unopened says so too
  });
}

void UISpecialOfferNoAds::Propose() {
  InputManager::Instance().isMapBlockInput = true;
  IngameProposalManager::instance->NoAdsOfferShowed();
  Grindle::Assets::Scripts::Analytics::Analytics::OfferShowed(IapId());
  oldPriceLabel->object.SetActive(isDiscounted);
  const NoAdsOfferData& offer = *IngameProposalManager::instance->noAdsOffer;
  float dollars = isDiscounted ? offer.offerCostDollarsDiscounted : offer.offerCostDollars;
  priceLabel->SetDataFromCode(IapType(), 1, FormatNumber(dollars) + "$");
}

void UISpecialOfferNoAds::OnEnabled() {
  ShowAsOfferPanel();
  EventManager::iapPurchaseFailed.Add(this, &UISpecialOfferNoAds::OnBuyCancelled);
  EventManager::iapPurchaseCompleted.Add(this, &UISpecialOfferNoAds::BuyCallback);
  // Remembers whether there was a banner to hide, so that OnDisabled does not bring up one that
  // was not there.
  bannerWasShown = IsActiveScene(SceneIndex::MapScene) && Start_Ads::instance->IsBannerShown();
  if (bannerWasShown) Start_Ads::instance->Hide_Small_Baner(false);
}

void UISpecialOfferNoAds::OnDisabled() {
  EventManager::iapPurchaseFailed.Remove(this, &UISpecialOfferNoAds::OnBuyCancelled);
  EventManager::iapPurchaseCompleted.Remove(this, &UISpecialOfferNoAds::BuyCallback);
  // The managers may already be gone when the window is disabled, so each is tested before use.
  if (IngameProposalManager::instance) IngameProposalManager::instance->NoAdsOfferClosed();
  if (InputManager::instance) InputManager::instance->isMapBlockInput = false;
  isOpenOfferPanel = false;
  // The banner belongs to the map, so it does not return once another scene is active or a loading
  // has begun.
  if (bannerWasShown && IsActiveScene(SceneIndex::MapScene) && !LoadingScreen::instance->IsLoading())
    Start_Ads::instance->Show_Small_Banner();
}

void UISpecialOfferNoAds::OnButtonClickQuickBuy() {
  // Stays off until the store answers, so the same product is not ordered twice. OnBuyCancelled
  // switches it on again.
  buyButton->interactable = false;
  IngameProposalManager::instance->NoAdsOfferOrdered();
  IAPStoreManager::instance->BuyProduct(IapId());
}

void UISpecialOfferNoAds::BuyCallback(std::string productId) {
  // The event reports completed purchases of other products too, and those leave the window open.
  if (productId == IapId()) HideWhenOpened();
}

void UISpecialOfferNoAds::OnBuyCancelled(std::string productId) {
  // If this product failed, the player may try again. The failure of another product closes the
  // window.
  if (productId == IapId())
    buyButton->interactable = true;
  else
    HideWhenOpened();
}

}  // namespace UICanvas::Window
