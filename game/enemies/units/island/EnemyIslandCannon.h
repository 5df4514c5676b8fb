#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A cannon on a floating island.
class EnemyIslandCannon : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandCannon, SimpleWeaponGeneric)
};

}  // namespace Logic::Weapon
