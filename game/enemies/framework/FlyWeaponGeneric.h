#pragma once
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// Least form: the class of fliers, for those who ask whether a unit is one.
class FlyWeaponGeneric : public SimpleWeaponGeneric, public IFlyingWeapon {
  FIELDS(FlyWeaponGeneric, SimpleWeaponGeneric)
};

}  // namespace Logic::Weapon
