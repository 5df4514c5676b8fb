#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A fan on a floating island.
class EnemyIslandFan : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandFan, SimpleWeaponGeneric)
};

}  // namespace Logic::Weapon
