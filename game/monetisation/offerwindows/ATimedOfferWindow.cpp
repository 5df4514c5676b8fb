/*
 * Fills a sales window from one offer, follows its countdown and locks the buy button while the
 * store decides. TakeOffer has to succeed before FollowAndShow, as it sets the product that
 * OnIAPBought compares with. A failed purchase unlocks the button again, while closing the opened
 * window or destroying it ends the subscriptions.
 */
#include "game/monetisation/offerwindows/ATimedOfferWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/Wording.h"
#include "game/monetisation/offers/PaidOfferData.h"
#include "game/monetisation/offerwindows/OfferCountdownText.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

bool ATimedOfferWindow::TakeOffer(Ref<Logic::IAP::PaidOfferData> offer) {
  if (!offer) {
    Log::Note("currentData is null");
    Destroy(Ref<SceneObject>(object));
    return false;
  }
  product = offer->purchaseType;
  ShowPrices(*offer);
  return true;
}

void ATimedOfferWindow::ShowPrices(const Logic::IAP::PaidOfferData& offer) {
  float sharePaid = (100 - offer.discountAmount) / 100;
  bool isReduced = offer.discountAmount != 0;
  discountText->text = Wording::Percent(FormatNumber(offer.discountAmount));
  // At a discount of 0 the initial price is shown, and discountPrice isn't read at all.
  itemPrice->SetDataFromCode(product, sharePaid, (isReduced ? offer.discountPrice : offer.initialPrice) + "$");
  if (itemOldPrice) itemOldPrice->SetDataFromCode(product, sharePaid, offer.initialPrice + "$");
}

void ATimedOfferWindow::FollowAndShow(TimeSpan left, float duration) {
  EventManager::iapPurchaseFailed.Add(this, &ATimedOfferWindow::OnIAPFailed);
  Events().Add(this, &ATimedOfferWindow::OnIAPBought);
  // Sets the first text by hand, since the next tick may be a second away.
  OnTimerChanged(left);
  ShowWindow(backgroundFadeValue, duration, showDelay);
}

void ATimedOfferWindow::OnTimerChanged(TimeSpan left) { timerText->text = OfferCountdownText(left); }

void ATimedOfferWindow::BeginPurchase() {
  SetPurchaseButtonState(false);
  SoundsManager::PlaySound("Click");
}

void ATimedOfferWindow::SetPurchaseButtonState(bool state) {
  buyButton->interactable = state;
  buttonImageToggle->SetButtonState(state);
}

void ATimedOfferWindow::OnIAPBought(PurchaseType type) {
  // The events also tell of other offers, and a purchase of one of those must not close this
  // window.
  if (type == product) CloseWhenOpened();
}

// While it still opens it can't be hidden, and so must go on listening.
void ATimedOfferWindow::OnButtonClickCloseWindow() {
  if (IsOpened()) StopFollowing();
  AOfferWindow::OnButtonClickCloseWindow();
}

void ATimedOfferWindow::OnDestroyed() {
  // A window can be destroyed without having been closed, so the listeners are removed here too.
  // After a normal close this is a second removal.
  StopFollowing();
  AOfferWindow::OnDestroyed();
}

void ATimedOfferWindow::StopFollowing() {
  EventManager::iapPurchaseFailed.Remove(this, &ATimedOfferWindow::OnIAPFailed);
  Events().Remove(this, &ATimedOfferWindow::OnIAPBought);
}

}  // namespace UICanvas::Window
