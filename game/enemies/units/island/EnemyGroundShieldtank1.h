#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A gun dug in behind a shield.
class EnemyGroundShieldtank1 : public SimpleWeaponGeneric {
  FIELDS(EnemyGroundShieldtank1, SimpleWeaponGeneric)
};

}  // namespace Logic::Weapon
