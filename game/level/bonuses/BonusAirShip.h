#pragma once
#include "game/level/bonuses/BaseBonus.h"

namespace Logic::Additional {

// A balloon that takes three hits.
// Least form: only its name.
class BonusAirShip : public BaseBonus {
  FIELDS(BonusAirShip, BaseBonus)
};

}  // namespace Logic::Additional
