#pragma once
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/framework/mixed/MixWeaponForm.h"

namespace Logic::Weapon {

// The flying form of a mixed unit.
class FlyWeaponGenericSubmodule : public MixWeaponForm<FlyWeaponGeneric> {
  FIELDS(FlyWeaponGenericSubmodule, FlyWeaponGeneric, mainController)

 public:
  void WeaponDestroyed() override {
    MixWeaponForm::WeaponDestroyed();
    StopFlyingSound();
  }
  // The end of a flier: it bursts, and its flight stops.
  virtual void BaseWeaponDestroyed() { FlyWeaponGeneric::WeaponDestroyed(); }
};

}  // namespace Logic::Weapon
