#pragma once
#include "runtime/object/Type.h"

namespace Logic::Weapon::UniversalWeapon {

// A weapon that can be told to aim at the player's stickmen.
class IWeaponWithAccuracySettings {
 public:
  virtual ~IWeaponWithAccuracySettings() = default;
  virtual bool ShootOnlyPlayerStickmans() const = 0;
  virtual void SetShootOnlyPlayerStickmans(bool only) = 0;
};
INTERFACE(IWeaponWithAccuracySettings)

}  // namespace Logic::Weapon::UniversalWeapon
