#pragma once

namespace Logic::Weapon {

class WeaponGeneric;

// Below the ground a unit is carried, not driven.
void SetAllPartsToKinematic(const WeaponGeneric& unit);
void SetAllPartsToDynamic(const WeaponGeneric& unit);  // but those that are always kinematic

}  // namespace Logic::Weapon
