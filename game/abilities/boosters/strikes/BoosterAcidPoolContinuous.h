#pragma once
#include "game/abilities/boosters/strikes/ABoosterAreaContinuous.h"

namespace Logic::Boosters::Implementations {

// A pool of acid before the tower, again and again.
class BoosterAcidPoolContinuous : public ABoosterAreaContinuous {
  FIELDS(BoosterAcidPoolContinuous, ABoosterAreaContinuous)
};

}  // namespace Logic::Boosters::Implementations
