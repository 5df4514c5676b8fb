#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/offers/OfferEvents.h"
#include "game/monetisation/offerwindows/AOfferWindow.h"

class Button;
class DynamicPurchaseValue;
class Text;
namespace Logic::IAP {
class PaidOfferData;
}
namespace View {
class TogglableImage;
}

namespace UICanvas::Window {

// What the windows of paywalls and starter packs share: discount, prices, a countdown, and a buy button that waits for
// the store's answer. They close when their offer is bought or over.
class ATimedOfferWindow : public AOfferWindow {
 public:
  float backgroundFadeValue = 0.6f;
  Ref<Text> discountText, timerText;
  Ref<DynamicPurchaseValue> itemPrice, itemOldPrice;  // the old one may be missing
  Ref<Button> buyButton;
  Ref<View::TogglableImage> buttonImageToggle;
  float showDelay = 0;
  FIELDS(ATimedOfferWindow, AOfferWindow, backgroundFadeValue, discountText, timerText, itemPrice, itemOldPrice,
         buyButton, buttonImageToggle, showDelay)

  void SetShowDelay(float time) { showDelay = time; }
  void OnTimerChanged(TimeSpan left);
  void OnTimerExpired() { CloseWhenOpened(); }
  void OnIAPBought(PurchaseType type);
  void OnIAPFailed(std::string /*productId*/) { SetPurchaseButtonState(true); }

  void OnButtonClickCloseWindow() override;
  void OnDestroyed() override;

 protected:
  virtual Logic::IAP::OfferEvents Events() const = 0;

  // Without an offer the window goes, and the answer is false.
  bool TakeOffer(Ref<Logic::IAP::PaidOfferData> offer);
  void FollowAndShow(TimeSpan left, float duration);
  // Before the store is asked, for it may refuse at once.
  void BeginPurchase();

  PurchaseType product = PurchaseType::NONE;

 private:
  void ShowPrices(const Logic::IAP::PaidOfferData& offer);
  void SetPurchaseButtonState(bool state);
  void StopFollowing();
};

}  // namespace UICanvas::Window
