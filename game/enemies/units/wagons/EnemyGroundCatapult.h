#pragma once
#include "game/enemies/units/wagons/LaneWagon.h"

namespace Logic::Weapon {

// A catapult on wheels.
class EnemyGroundCatapult : public LaneWagon {
  FIELDS(EnemyGroundCatapult, LaneWagon)
};

}  // namespace Logic::Weapon
