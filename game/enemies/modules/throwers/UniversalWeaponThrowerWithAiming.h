#pragma once
#include "game/enemies/modules/throwers/UniversalWeaponThrower.h"

namespace Logic::Weapon::UniversalWeapon {

// A thrower who is seen to take aim.
class UniversalWeaponThrowerWithAiming : public UniversalWeaponThrower {
 public:
  std::string aimingTrigger = "aiming";
  std::string aimingFloatParameter = "aim";  // runs from 0 to the throw's share of the sector
  FIELDS(UniversalWeaponThrowerWithAiming, UniversalWeaponThrower, aimingTrigger, aimingFloatParameter)

 protected:
  Tween RotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget) override;
};

}  // namespace Logic::Weapon::UniversalWeapon
