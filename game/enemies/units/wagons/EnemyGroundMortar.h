#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {

// A mortar on wheels.
class EnemyGroundMortar : public GroundWeaponGeneric {
  FIELDS(EnemyGroundMortar, GroundWeaponGeneric)
};

}  // namespace Logic::Weapon
