#pragma once
#include "runtime/object/Type.h"

enum class ProjectileType : int;

namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Weapon::UniversalWeapon {

class UniversalWeaponBase;

// Whoever carries weapon modules. He starts and stops them, and hears of their work.
class IUniversalWeaponBase {
 public:
  virtual ~IUniversalWeaponBase() = default;
  virtual Ref<WeaponGeneric> GetWeaponGeneric() = 0;  // the unit that they belong to; a tower is none
  virtual bool IsMirrored() const = 0;
  virtual bool IsGameEnded() const = 0;
  virtual bool IsBaseWeaponDestroyed() const = 0;

  // The projectile may be missing: none was ready, or the module shoots none.
  virtual void OnProjectileSpawnedAtLauncher(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {}
  virtual void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {}
  virtual void OnWeaponRechargeStarted(UniversalWeaponBase&, float /*rechargeTime*/, bool /*isFastShoot*/) {}
  virtual void OnWeaponRecharged(UniversalWeaponBase&) {}
  virtual void OnWeaponCoverReadyToOpen(UniversalWeaponBase&) {}
};
INTERFACE(IUniversalWeaponBase)

}  // namespace Logic::Weapon::UniversalWeapon
