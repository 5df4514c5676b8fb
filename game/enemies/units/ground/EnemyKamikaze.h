#pragma once
#include "game/enemies/framework/WeaponGeneric.h"

// Least form: what its runner calls, still abstract; its base is to be EnemyGiant.
class EnemyKamikaze : public Logic::Weapon::WeaponGeneric {
  FIELDS(EnemyKamikaze, Logic::Weapon::WeaponGeneric)

 public:
  virtual bool IsJumped() const = 0;
  virtual void RunToTower() = 0;
};
