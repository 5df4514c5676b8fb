/*
 * Connects APaywallButton to the advert paywall of the store, which supplies the offer and its
 * remaining time.
 */
#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offerwindows/APaywallButton.h"

namespace UICanvas::Window {

// Leads to the doubled gold that is proposed after adverts.
class UIPaywallAdIAPButton : public APaywallButton {
  FIELDS(UIPaywallAdIAPButton, APaywallButton)

 protected:
  bool IsTimerActive() const override { return Paywall().IsTimerActive(); }
  TimeSpan TimeLeft() const override { return Paywall().GetCurrentTimer(); }
  Ref<Logic::IAP::PaidOfferData> TakeOffer() override { return Paywall().GetItemToShow(); }
  // These are static, so OnDisabled can unsubscribe even when the store is gone.
  Logic::IAP::OfferEvents Events() const override { return Logic::IAP::PaywallAdIAPLogic::Events(); }
  void ReportClick(const std::string& product) const override { GameMessages::PaywallAdIAP_IAPButton_Click(product); }

 private:
  // Tests neither the store nor the paywall; OnCreated and OnEnabled check both before they come
  // here.
  static Logic::IAP::PaywallAdIAPLogic& Paywall() { return *IAPStoreManager::instance->paywallAdIap; }
};

}  // namespace UICanvas::Window
