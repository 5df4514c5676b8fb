/*
 * Holds the forms of a unit that can both fly and drive, and finds the form for a given status by
 * what each one derives from, not by its place in the list.
 */
#pragma once
#include "game/enemies/framework/FlyWeaponGeneric.h"
#include "game/enemies/framework/IGroundWeapon.h"

ENUM(MixWeaponStatus, None = 0, Fly = 1, Ground = 2)

namespace Logic::Weapon {

// Least form: knows its ways of moving, and which is the present one.
class MixWeaponGeneric : public SimpleWeaponGeneric {
 public:
  std::vector<Ref<SimpleWeaponGeneric>> subControllers;
  MixWeaponStatus weaponStatus = MixWeaponStatus::None;
  FIELDS(MixWeaponGeneric, SimpleWeaponGeneric, subControllers, weaponStatus)

  int actualSubControllerIndex = 0;

  // The first match in list order wins; None, or a status without a matching form, gives null, so
  // callers must test the result.
  Ref<SimpleWeaponGeneric> GetControllerByType(MixWeaponStatus status) const {
    for (const Ref<SimpleWeaponGeneric>& each : subControllers) {
      if (status == MixWeaponStatus::Fly && dynamic_cast<FlyWeaponGeneric*>(each.Get())) return each;
      if (status == MixWeaponStatus::Ground && dynamic_cast<IGroundWeapon*>(each.Get())) return each;
    }
    return nullptr;
  }
};

}  // namespace Logic::Weapon
