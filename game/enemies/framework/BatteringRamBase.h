#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon::Ram {

// Least form: notes that it has reached the tower.
class BatteringRamBase : public GroundWeaponGeneric {
  FIELDS(BatteringRamBase, GroundWeaponGeneric)

 public:
  bool towerTouched = false;
  void TowerTouched() { towerTouched = true; }
};

}  // namespace Logic::Weapon::Ram
