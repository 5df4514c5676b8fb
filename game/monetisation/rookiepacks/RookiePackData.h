#pragma once
#include "game/data/records/offers/GameTimer.h"
#include "game/monetisation/offers/SpecialPackIAPData.h"

namespace Logic::IAP::RookiePack {

// A bundle of rewards for jewels, on offer once and for a limited time. Its discount is in per cent.
class RookiePackData : public SpecialPackIAPData {
 public:
  std::string packId;
  bool requireBundle = false;  // its goods live in the player's bundle
  GameTimer packDuration;
  int costInJewels = 0;
  std::vector<int> levelsToShow;  // the days, from 1, on which it may begin
  int cloudSaveBlockLevel = 0;    // a loaded game that has won this day is past it; 0: none is
  FIELDS(RookiePackData, SpecialPackIAPData, packId, requireBundle, packDuration, costInJewels, levelsToShow,
         cloudSaveBlockLevel)
};

}  // namespace Logic::IAP::RookiePack
