#pragma once
#include "runtime/calendar/TimeSpan.h"
#include "runtime/object/Component.h"

class Button;
class Image;
class Text;
namespace Logic::IAP::RookiePack {
class RookiePackData;
}

namespace UI::RookiePack {

// Stands in the menu while a rookie pack is on offer, with the time that is left.
class UIRookiePackButton : public Component {
 public:
  Ref<Text> timerText;
  Ref<Image> iapImage;
  Ref<Button> iapButton;
  FIELDS(UIRookiePackButton, Component, timerText, iapImage, iapButton)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OpenWindow();
  void OnPurchaseCompleted(std::string packId);
  void ShowTime(TimeSpan left);
  void Hide() { object.SetActive(false); }

  Ref<Logic::IAP::RookiePack::RookiePackData> cachedData;
};

}  // namespace UI::RookiePack
