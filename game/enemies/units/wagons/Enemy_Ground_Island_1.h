#pragma once
#include "game/enemies/units/wagons/LaneWagon.h"

namespace Logic::Weapon {

// A fort on wheels.
class Enemy_Ground_Island_1 : public LaneWagon {
  FIELDS(Enemy_Ground_Island_1, LaneWagon)
};

}  // namespace Logic::Weapon
