#pragma once
#include "game/enemies/units/wagons/LaneWagon.h"

namespace Logic::Weapon {

// A mortar on wheels.
class EnemyGroundMortar : public LaneWagon {
  FIELDS(EnemyGroundMortar, LaneWagon)
};

}  // namespace Logic::Weapon
