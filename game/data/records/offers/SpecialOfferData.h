#pragma once
#include "runtime/content/Asset.h"

// An offer that the game makes by itself.
class SpecialOfferData : public Asset {
 public:
  int offerMoneyBonus = 0;  // gold that comes with it
  FIELDS(SpecialOfferData, Asset, offerMoneyBonus)

  // How it stands in this run of the game; not saved.
  bool offerShowed = false;
  bool offerBlocked = false;
  bool offerTermsFullfiled = false;
};
