#pragma once
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Weapon {

// A worm with a drill for a head, which leaps out of the ground.
// Least form: only its name, still abstract.
class DrillWormBoss : public WeaponGeneric {
  FIELDS(DrillWormBoss, WeaponGeneric)
};

}  // namespace Logic::Weapon
