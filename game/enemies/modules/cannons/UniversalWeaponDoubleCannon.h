#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// One barrel of a pair: a cannon that its host can tell from others.
class UniversalWeaponDoubleCannon : public UniversalWeaponCannon {
  FIELDS(UniversalWeaponDoubleCannon, UniversalWeaponCannon)
};

}  // namespace Logic::Weapon::UniversalWeapon
