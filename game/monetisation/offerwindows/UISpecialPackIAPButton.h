#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/calendar/TimeSpan.h"
#include "runtime/object/SceneObject.h"

class Button;
class Image;
class Text;
namespace Logic::IAP {
class SpecialPackIAPData;
}

namespace UICanvas::Window {

// Leads to the starter pack for as long as it is on offer.
class UISpecialPackIAPButton : public Component {
 public:
  Ref<Text> timerText;
  Ref<Image> iapImage;
  Ref<Button> iapButton;
  FIELDS(UISpecialPackIAPButton, Component, timerText, iapImage, iapButton)

  void OnIAPButtonClick();  // opens the window
  void OnButtonClick();     // reports it
  OPERATIONS(Component, OnIAPButtonClick)

  void OnTimerChanged(TimeSpan left);
  void OnTimerExpired() { Hide(); }
  void OnItemPurchase(PurchaseType type);

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Hide() { object.SetActive(false); }

  Ref<Logic::IAP::SpecialPackIAPData> cachedData;
};

}  // namespace UICanvas::Window
