#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// Least form: what its crew calls, still abstract.
class SantaBoss : public SimpleWeaponGeneric {
  FIELDS(SantaBoss, SimpleWeaponGeneric)

 public:
  virtual void ThrowPresent() = 0;
};

}  // namespace Logic::Weapon
