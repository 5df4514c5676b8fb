#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"

namespace Logic::IAP {
ENUM(AdsType, Interstitial, Rewarded, RewardedX2, Banner)

// Least form: it has no offers yet.
class PaywallAdIAPLogic : public AdditionalIAPLogic {
  FIELDS(PaywallAdIAPLogic, AdditionalIAPLogic)

 public:
  void CheckItemsToBlock() {}
  void AdWatched(AdsType) {}
};
}  // namespace Logic::IAP
