#pragma once
#include "game/monetisation/offers/OfferEvents.h"
#include "runtime/object/SceneObject.h"

class Button;
class Image;
class Text;
namespace Logic::IAP {
class PaidOfferData;
}

namespace UICanvas::Window {

// Shows a paywall's icon and countdown for as long as it runs. Its template binds the button to the window.
class APaywallButton : public Component {
 public:
  bool autoCheck = false;  // only an offer that runs shows it; otherwise it starts one that is chosen
  Ref<SceneObject> timerHolder;
  Ref<Text> timerText;
  Ref<Image> buttonImage;
  Ref<Button> iapButton;
  FIELDS(APaywallButton, Component, autoCheck, timerHolder, timerText, buttonImage, iapButton)

  void ForceUpdate() { OnTimerChanged(TimeLeft()); }
  void OnTimerChanged(TimeSpan left);
  void OnTimerExpired() { object.SetActive(false); }
  void OnItemPurchase(PurchaseType) { object.SetActive(false); }
  void OnButtonClick();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  // Asked only where there is a store.
  virtual bool IsTimerActive() const = 0;
  virtual TimeSpan TimeLeft() const = 0;
  virtual Ref<Logic::IAP::PaidOfferData> TakeOffer() = 0;

  virtual Logic::IAP::OfferEvents Events() const = 0;
  virtual void ReportClick(const std::string& product) const = 0;

 private:
  Ref<Logic::IAP::PaidOfferData> cachedData;
};

}  // namespace UICanvas::Window
