#pragma once
#include "game/enemies/modules/springs/UniversalWeaponBalk.h"

namespace Logic::Weapon::UniversalWeapon {

// A spring piston that works only in full view, and notices when its load has been knocked off.
class UniversalWeaponSpringLauncher : public UniversalWeaponBalk {
  FIELDS(UniversalWeaponSpringLauncher, UniversalWeaponBalk)

 protected:
  bool IsProjectileAlive() override;
  bool IsInCameraBounds() const override;
};

}  // namespace Logic::Weapon::UniversalWeapon
