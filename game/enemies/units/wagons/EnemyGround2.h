#pragma once
#include "game/enemies/units/wagons/LaneWagon.h"

namespace Logic::Weapon {

// The armoured gun wagon.
class EnemyGround2 : public LaneWagon {
  FIELDS(EnemyGround2, LaneWagon)
};

}  // namespace Logic::Weapon
