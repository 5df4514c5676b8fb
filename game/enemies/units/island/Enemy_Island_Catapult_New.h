#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A catapult on a floating island, whose spoon is driven.
class Enemy_Island_Catapult_New : public SimpleWeaponGeneric {
  FIELDS(Enemy_Island_Catapult_New, SimpleWeaponGeneric)
};

}  // namespace Logic::Weapon
