#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// Least form: it shoots as a cannon does.
class UniversalWeaponMortar : public UniversalWeaponCannon {
  FIELDS(UniversalWeaponMortar, UniversalWeaponCannon)
};

}  // namespace Logic::Weapon::UniversalWeapon
