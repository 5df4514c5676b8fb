#pragma once
#include "runtime/object/Component.h"

// What a tank attaches to its main weapon to hear of that weapon's life.
class IWeapon {
 public:
  virtual ~IWeapon() = default;
  virtual void OnWeaponInitialized() = 0;
  virtual void OnWeaponSpawned() = 0;
  virtual void OnWeaponDestroyed() = 0;
};
INTERFACE(IWeapon)

// A launcher that can ride on a tank. On a tower it has no such companion.
class IHasTankWeapon {
 public:
  virtual ~IHasTankWeapon() = default;
  virtual Ref<IWeapon> TankWeapon() const = 0;
  virtual void SetTankWeapon(Ref<IWeapon> weapon) = 0;
};
INTERFACE(IHasTankWeapon)
