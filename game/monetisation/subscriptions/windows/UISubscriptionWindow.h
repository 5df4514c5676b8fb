/*
 * Declares the window that offers the terms of a subscription. It holds one selected type for all
 * items, and its ways out lead through Leave, whose result depends on whether OpenThroughPromo was
 * called before.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/time/Tween.h"

class SubscriptionList;
class Text;
class UIButton;

namespace UI::Subscriptions {

class UISubscriptionItem;

// Lets the player choose a term of the subscription and buy it.
class UISubscriptionWindow : public AAutoOpenWindow {
 public:
  Ref<SubscriptionList> subscriptions;
  std::vector<Ref<UISubscriptionItem>> items;  // one for each term
  Ref<UIButton> buyButton, closeButton, privacyButton, infoButtonClick;
  Ref<Text> infoText;
  std::string privacyPolicyUrl;
  FIELDS(UISubscriptionWindow, AAutoOpenWindow, subscriptions, items, buyButton, closeButton, privacyButton,
         infoButtonClick, infoText, privacyPolicyUrl)

  void OpenThroughPromo() { openedThroughPromo = true; }  // closing it then leaves the scene

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override { Leave(); }

 private:
  void OnSelectionChanged(PurchaseType type);
  // The purchased type is ignored: any subscription purchase closes the window, whichever term was
  // selected here.
  void OnSubscriptionPurchased(PurchaseType) { Leave(); }
  void Buy();
  void ShowPrivacyPolicy();
  void ShowPerks();
  void Leave();
  void AfterButtonDelay(std::function<void()> action);

  PurchaseType selectedType = PurchaseType::NONE;
  bool openedThroughPromo = false;
  // Tests true while a delayed action waits, which is how AfterButtonDelay knows to drop another
  // one.
  Tween buttonDelay;
};

}  // namespace UI::Subscriptions
