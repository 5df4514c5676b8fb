/*
 * Declares the window that sells the current rookie pack, with the widgets it fills, the pack it
 * has loaded and the state that tells a double tap from single ones.
 */
#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/calendar/TimeSpan.h"

class Text;
namespace UICanvas::Window {
class UIPaywallIAPItem;
}
class UIPriceButton;
namespace Logic::IAP::RookiePack {
class RookiePackData;
}

namespace UI::RookiePack {

// Sells the rookie pack that is on offer, for jewels.
class UIRookiePackPropose : public AWindowBase {
 public:
  // Both go to ShowWindow in OnStart, so a change after that has no effect on the showing.
  float backgroundFadeValue = 0.6f, showDelay = 0;
  float doubleClickTreshold = 0.2f;  // a second refused tap within it opens the currency shop
  Ref<Text> tittleText, discountText, timerText, oldPriceText;
  Ref<Image> mainItemImage, oldCurrencyIcon;
  Ref<UIPriceButton> buyButton;
  std::vector<Ref<::UICanvas::Window::UIPaywallIAPItem>> iapItems;
  FIELDS(UIRookiePackPropose, AWindowBase, backgroundFadeValue, showDelay, doubleClickTreshold, tittleText,
         discountText, timerText, oldPriceText, mainItemImage, oldCurrencyIcon, buyButton, iapItems)

  void OnCreated() override;
  void OnStart() override;

 private:
  bool LoadData();
  void ShowGoods();
  void ShowPrice();
  void ShowTime(TimeSpan left);
  void BuyRookiePackIAP();
  void CheckDoubleClick();
  void OnIAPBought(std::string packId);
  void OnCounterClicked(ACurrencyPanel::ClickedEventArgs& args);
  void Leave();

  // Set by LoadData before the purchase event is subscribed to; OnIAPBought reads it without a
  // check.
  Ref<Logic::IAP::RookiePack::RookiePackData> currentData;
  // Refused taps since the last pause that was longer than doubleClickTreshold.
  int clicksCount = 0;
  // The pending reset of clicksCount; at most one is alive, because each refused tap kills the one
  // before.
  Tween clickReset;
};

}  // namespace UI::RookiePack
