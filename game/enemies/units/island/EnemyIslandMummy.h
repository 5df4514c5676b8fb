#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// Least form: what its mummy calls, still abstract.
class EnemyIslandMummy : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandMummy, SimpleWeaponGeneric)

 public:
  virtual void OnAnimationShootCallback() = 0;
};

}  // namespace Logic::Weapon
