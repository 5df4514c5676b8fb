#pragma once
#include "game/data/records/offers/SpecialOfferData.h"

struct NoAdsPropositionOnLevel {
  int Level = 0;  // counted from 1
  bool Discounted = false;
  RECORD(Level, Discounted)
};

// When the player is offered to buy the adverts away.
class NoAdsOfferData : public SpecialOfferData {
 public:
  std::vector<NoAdsPropositionOnLevel> ProposeOnLevels;
  FIELDS(NoAdsOfferData, SpecialOfferData, ProposeOnLevels)
};
