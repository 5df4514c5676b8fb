#pragma once
#include "game/monetisation/offers/PaywallData.h"

class SceneObject;

namespace Logic::IAP {

ENUM(AdsType, Interstitial, Rewarded, RewardedX2, Banner)

// Doubled gold, offered to a player who watches adverts.
class PaywallAdIAPData : public PaywallData {
 public:
  Ref<SceneObject> mainAnimationTemplate;
  GameTimer delayToNextShow;  // from the start of its last run
  AdsType adsType = AdsType::Interstitial;
  int adsToActivate = 0;
  bool canBeShownInLevel = false;
  std::vector<int> levelsToBeShown;  // from 1; once on each
  FIELDS(PaywallAdIAPData, PaywallData, mainAnimationTemplate, delayToNextShow, adsType, adsToActivate,
         canBeShownInLevel, levelsToBeShown)

  bool CanBeShownInLevel(int level) const;
  void ShownInLevel(int level) const;

 private:
  std::string ShownKey(int level) const;
};

}  // namespace Logic::IAP
