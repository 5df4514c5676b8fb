#pragma once
#include "game/core/util/Singleton.h"

// The gold that an advert pays, by where it is offered.
class RewardedAdRewardsSettings : public Singleton<RewardedAdRewardsSettings> {
 public:
  int donatePanelAd = 300, shopAd = 500, specialOfferAd = 400;
  FIELDS(RewardedAdRewardsSettings, Singleton, donatePanelAd, shopAd, specialOfferAd)

  int DonatePanelAd() const { return donatePanelAd; }
  int ShopAd() const { return shopAd; }
  int SpecialOfferAd() const { return specialOfferAd; }
};
