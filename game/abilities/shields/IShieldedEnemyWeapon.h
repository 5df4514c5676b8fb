#pragma once
#include "runtime/object/Component.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Shield {

// An enemy unit, as the shield that protects it sees it.
class IShieldedEnemyWeapon {
 public:
  virtual ~IShieldedEnemyWeapon() = default;
  virtual int ChargesLeft() const = 0;  // the hits that its shield will still take
  virtual void ShieldDefenceActivated() = 0;
  virtual void ShieldDefenceDeactivated() = 0;
  virtual void ShieldDefenceHitted(bool maxHit) = 0;  // maxHit: the shield is to go down at once
  virtual bool IsBaseWeaponDestroyed() const = 0;
  virtual Ref<Logic::Weapon::WeaponGeneric> GetWeaponGeneric() = 0;
};
INTERFACE(IShieldedEnemyWeapon)

}  // namespace Logic::Shield
