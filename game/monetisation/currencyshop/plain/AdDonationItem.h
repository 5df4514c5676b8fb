#pragma once
#include "game/monetisation/currencyshop/plain/DonationItem.h"

// Gold for an advert, or the time until there is one.
class AdDonationItem : public DonationItem {
 public:
  Ref<SceneObject> activeState, inactiveState;
  Ref<Text> adTimerText;
  FIELDS(AdDonationItem, DonationItem, activeState, inactiveState, adTimerText)

  void OnCreated() override { ShowReady(true); }
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void CheckAdvert();
  void ShowCooldown(const std::string& timeLeft);
  void ShowReady(bool isReady);
};
