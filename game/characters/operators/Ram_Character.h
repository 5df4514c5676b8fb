#pragma once
#include "game/characters/operators/SteadyOperator.h"

namespace Logic::Character {

// Rides a ram to its end.
class Ram_Character : public SteadyOperator {
  FIELDS(Ram_Character, SteadyOperator)
};

}  // namespace Logic::Character
