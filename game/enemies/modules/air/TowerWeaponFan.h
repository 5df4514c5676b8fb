#pragma once
#include "game/enemies/modules/air/UniversalWeaponFan.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::UniversalWeapon {

// The fan of a tower, which its host aims.
class TowerWeaponFan : public UniversalWeaponFan {
  FIELDS(TowerWeaponFan, UniversalWeaponFan)

 public:
  void RecalculateAngles() override {
    minBound = minLauncherBound = LauncherJoint()->limits.lower;
    maxBound = maxLauncherBound = LauncherJoint()->limits.upper;
  }

 protected:
  void GetCannonAimingDistance() override {}
};

}  // namespace Logic::Weapon::UniversalWeapon
