#pragma once
#include "game/data/records/offers/GameTimer.h"
#include "game/monetisation/offers/SpecialPackIAPData.h"

namespace Logic::IAP {

// A pack that is offered once, for a while, from one day of the campaign on. Days count from 1.
class SpecialStarterPackIAPData : public SpecialPackIAPData {
 public:
  GameTimer starterPackDuration;
  int blockedUntilLevel = 0;
  int cloudSaveBlockLevel = 0;  // a restored game that has won this day ends the offer; 0: none does
  bool useNewVisual = false;
  bool lockedForShowing = false;
  FIELDS(SpecialStarterPackIAPData, SpecialPackIAPData, starterPackDuration, blockedUntilLevel, cloudSaveBlockLevel,
         useNewVisual, lockedForShowing)
};

}  // namespace Logic::IAP
