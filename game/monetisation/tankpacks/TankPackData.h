#pragma once
#include "game/monetisation/offers/SpecialPackIAPData.h"

namespace Logic::IAP::TankPacks {

// Least form: what the window of packs shows, by its class.
class IPack {
 public:
  virtual ~IPack() = default;
};

// Least form: a pack for the tank, without its goods.
class TankPackData : public SpecialPackIAPData, public IPack {
  FIELDS(TankPackData, SpecialPackIAPData)
};

}  // namespace Logic::IAP::TankPacks
