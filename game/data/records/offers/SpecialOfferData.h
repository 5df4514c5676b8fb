#pragma once
#include "runtime/content/Asset.h"

// An offer that the game makes by itself.
class SpecialOfferData : public Asset {
 public:
  int offerMoneyBonus = 0;                                             // gold that comes with it
  float offerCostDollars = 1.99f, offerCostDollarsDiscounted = 0.99f;  // shown until the store names its own
  FIELDS(SpecialOfferData, Asset, offerMoneyBonus, offerCostDollars, offerCostDollarsDiscounted)

  // How it stands in this run of the game; not saved.
  bool offerShowed = false;
  bool offerBlocked = false;
  bool offerTermsFullfiled = false;
};
