#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {

// A fort on wheels.
class Enemy_Ground_Island_1 : public GroundWeaponGeneric {
  FIELDS(Enemy_Ground_Island_1, GroundWeaponGeneric)
};

}  // namespace Logic::Weapon
