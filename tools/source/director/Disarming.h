/*
 * Breaks the guns in two passes: first the weapon modules below the unit, with the launcher of
 * each cannon, then those of the unit's own parts that are launchers.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"

// Shoots all guns off a unit, and tells whether it had any.
inline bool Disarm(Logic::Weapon::WeaponGeneric& unit) {
  bool hadGuns = false;
  auto breakOff = [&](const Ref<WeaponPart>& gun) {
    if (gun) gun->PartHit(nullptr, 1e6f, true, false);
    hadGuns = true;
  };
  for (const auto& module : unit.GetAllBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponBase>()) {
    auto* cannon = dynamic_cast<Logic::Weapon::UniversalWeapon::UniversalWeaponCannon*>(module.Get());
    if (cannon && cannon->launcher) breakOff(cannon->launcher->Get<WeaponPart>());
    module->WeaponDestroyed();
    hadGuns = true;
  }
  // Walks a copy, so the loop stays valid even if breaking a part changes the unit's list.
  std::vector<Ref<WeaponPart>> parts = unit.weaponParts;
  for (const Ref<WeaponPart>& part : parts)
    if (part && part->PartIsLauncher) breakOff(part);
  return hadGuns;
}
