/*
 * Gives the shared paywall button its answers from PaywallIAPLogic: whether the countdown runs,
 * how long it has left, which offer to take and which events to follow. The state stays in that
 * logic object, and this class stores nothing of its own.
 */
#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offerwindows/APaywallButton.h"

namespace UICanvas::Window {

// Leads back to the pack that was proposed after a lost day.
class UIPaywallIAPButton : public APaywallButton {
  FIELDS(UIPaywallIAPButton, APaywallButton)

 protected:
  bool IsTimerActive() const override { return Paywall().IsTimerActive(); }
  TimeSpan TimeLeft() const override { return Paywall().GetCurrentTimer(); }
  Ref<Logic::IAP::PaidOfferData> TakeOffer() override { return Paywall().GetItemToShow(); }
  Logic::IAP::OfferEvents Events() const override { return Logic::IAP::PaywallIAPLogic::Events(); }
  void ReportClick(const std::string& product) const override { GameMessages::PaywallIAP_IAPButton_Click(product); }

 private:
  // Looked up at each call and not kept, so the store manager and its paywallIAP must exist before
  // the button is asked for its timer or offer.
  static Logic::IAP::PaywallIAPLogic& Paywall() { return *IAPStoreManager::instance->paywallIAP; }
};

}  // namespace UICanvas::Window
