#pragma once
#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

// What an enemy's shield asks of the unit that it protects, and tells it.
class IShieldedEnemyWeapon {
 public:
  virtual ~IShieldedEnemyWeapon() = default;
  virtual int ChargesLeft() const = 0;
  virtual void ShieldDefenceActivated() = 0;
  virtual void ShieldDefenceDeactivated() = 0;
  virtual void ShieldDefenceHitted(bool maxHit) = 0;  // true: it goes down at once
  virtual bool IsBaseWeaponDestroyed() const = 0;
  virtual Ref<Logic::Weapon::WeaponGeneric> GetWeaponGeneric() = 0;
};
INTERFACE(IShieldedEnemyWeapon)
