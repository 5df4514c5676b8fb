#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {

// Drives up to the tower and swings a saw into it.
// Least form: only its name.
class RipperBoss : public GroundWeaponGeneric {
  FIELDS(RipperBoss, GroundWeaponGeneric)
};

}  // namespace Logic::Weapon
