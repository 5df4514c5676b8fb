#pragma once
#include "game/enemies/framework/MixWeaponGeneric.h"

// Least form: one mode of a unit that has several; it knows that unit.
class IMixWeaponSubcontroller {
 public:
  virtual ~IMixWeaponSubcontroller() = default;
  virtual Ref<Logic::Weapon::MixWeaponGeneric> MainController() const = 0;
};
INTERFACE(IMixWeaponSubcontroller)
