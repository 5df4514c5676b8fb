#pragma once
#include "game/abilities/boosters/strikes/ABoosterAreaContinuous.h"

namespace Logic::Boosters::Implementations {

// A wall of fire that walks along the road, again and again.
class BoosterFireWallContinuous : public ABoosterAreaContinuous {
  FIELDS(BoosterFireWallContinuous, ABoosterAreaContinuous)
};

}  // namespace Logic::Boosters::Implementations
