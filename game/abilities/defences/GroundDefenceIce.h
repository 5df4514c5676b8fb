#pragma once
#include "game/abilities/defences/GroundDefenceDamaging.h"

namespace Logic::Defence {

// A fence that answers a touch with a blast of frost, and has only so many in it.
class GroundDefenceIce : public GroundDefenceDamaging {
 public:
  float frozenRadius = 8;
  float frozenDuration = 5;
  float maxFreezeCount = 3;
  float amountFrozen = 0;  // blasts so far; a restored fence keeps its count
  FIELDS(GroundDefenceIce, GroundDefenceDamaging, frozenRadius, frozenDuration, maxFreezeCount, amountFrozen)
};

}  // namespace Logic::Defence
