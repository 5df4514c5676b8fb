#pragma once
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"

namespace Logic::Weapon::Ballista {

// Least form: a cannon that stays where it is.
class Enemy_Island_Cannon_Teleport : public Enemy_Island_Cannon {
  FIELDS(Enemy_Island_Cannon_Teleport, Enemy_Island_Cannon)
};

}  // namespace Logic::Weapon::Ballista
