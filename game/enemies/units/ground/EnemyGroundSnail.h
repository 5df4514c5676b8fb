#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {

// Least form: what its mace calls, still abstract.
class EnemyGroundSnail : public GroundWeaponGeneric {
  FIELDS(EnemyGroundSnail, GroundWeaponGeneric)

 public:
  virtual void SetChainsVelocity(float x, float y) = 0;
};

}  // namespace Logic::Weapon
