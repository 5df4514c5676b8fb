/*
 * Ties a button to an offer for as long as the button is enabled: it takes the offer, shows its
 * icon and time, and hides when there is none or it is bought.
 */
#include "game/monetisation/offerwindows/APaywallButton.h"

#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaidOfferData.h"
#include "game/monetisation/offerwindows/OfferCountdownText.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

namespace {
// Must be asked before IsTimerActive and TakeOffer, since UIPaywallAdIAPButton reaches through the
// store without a test of its own.
bool ArePaywallsThere() {
  Ref<IAPStoreManager> store = IAPStoreManager::instance;
  return store && store->paywallIAP && store->paywallAdIap;
}
}  // namespace

void APaywallButton::OnCreated() {
  timerHolder->SetActive(false);
  if (autoCheck && !(ArePaywallsThere() && IsTimerActive())) object.SetActive(false);
}

void APaywallButton::OnEnabled() {
  cachedData = ArePaywallsThere() ? TakeOffer() : nullptr;
  // Leaves before anything is subscribed or drawn, so the code below can rely on cachedData.
  if (!cachedData) return object.SetActive(false);
  Events().Add(this, &APaywallButton::OnItemPurchase);
  // Shows the timer that OnCreated has hidden; otherwise it would stay away until the next tick.
  ForceUpdate();
  if (buttonImage && cachedData->menuIcon) buttonImage->sprite = cachedData->menuIcon;
  iapButton->clicked.Add(this, &APaywallButton::OnButtonClick);
}

void APaywallButton::OnDisabled() {
  Events().Remove(this, &APaywallButton::OnItemPurchase);
  if (iapButton) iapButton->clicked.Remove(this, &APaywallButton::OnButtonClick);
}

void APaywallButton::OnTimerChanged(TimeSpan left) {
  timerHolder->SetActive(true);
  timerText->text = OfferCountdownText(left);
}

void APaywallButton::OnButtonClick() {
  SoundsManager::PlaySound("Click");
  ReportClick(ToText(cachedData->purchaseType));
}

}  // namespace UICanvas::Window
