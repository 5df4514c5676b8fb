#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A cannon on a floating island, under a roof.
class EnemyIslandCannon_new : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandCannon_new, SimpleWeaponGeneric)
};

}  // namespace Logic::Weapon
