#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

namespace Logic::Weapon::UniversalWeapon {

// A weapon that can be pointed at a place from outside.
class IWeaponSupportManualTarget {
 public:
  virtual ~IWeaponSupportManualTarget() = default;
  virtual const std::string& WeaponName() const = 0;
  virtual bool HasManualTarget() const = 0;
  virtual void SetHasManualTarget(bool has) = 0;
  virtual void SetManualTargetPosition(Vector2 position) = 0;
  virtual Event<>& WeaponPrepareShootingEvent() = 0;  // just before it aims: the moment to point it
};
INTERFACE(IWeaponSupportManualTarget)

}  // namespace Logic::Weapon::UniversalWeapon
