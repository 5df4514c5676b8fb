#pragma once
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"

namespace Logic::Weapon {

// A ridden bird. Frost takes it whole, wings and rider, wherever it is.
class SingleBirdNew : public FlyWeaponGeneric {
  FIELDS(SingleBirdNew, FlyWeaponGeneric)

 public:
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void FrozenAllPart() override;

 private:
  Ref<Animator> animator;
};

}  // namespace Logic::Weapon
