#pragma once
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon::Ram {

// Least form: notes that it has reached the tower.
class BatteringRamBase : public SimpleWeaponGeneric, public IGroundWeapon {
  FIELDS(BatteringRamBase, SimpleWeaponGeneric)

 public:
  bool towerTouched = false;
  void TowerTouched() { towerTouched = true; }
};

}  // namespace Logic::Weapon::Ram
