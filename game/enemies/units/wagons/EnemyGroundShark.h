#pragma once
#include "game/enemies/units/wagons/LaneWagon.h"

namespace Logic::Weapon {

// A wagon that hides its gun behind its jaws.
class EnemyGroundShark : public LaneWagon {
  FIELDS(EnemyGroundShark, LaneWagon)
};

}  // namespace Logic::Weapon
