#pragma once
#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

// A companion that follows a weapon through its life.
class IWeapon {
 public:
  virtual ~IWeapon() = default;
  virtual void OnWeaponInitialized() = 0;
  virtual void OnWeaponSpawned() = 0;
  virtual void OnWeaponDestroyed() = 0;
};
INTERFACE(IWeapon)

// A weapon that can ride on a tank. Elsewhere it has no companion.
class IHasTankWeapon {
 public:
  virtual ~IHasTankWeapon() = default;
  virtual Ref<IWeapon> TankWeapon() const = 0;
  virtual void SetTankWeapon(Ref<IWeapon> companion) = 0;
};
INTERFACE(IHasTankWeapon)
