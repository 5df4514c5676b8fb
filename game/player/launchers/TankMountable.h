/*
 * Wraps a launcher family so that a companion weapon, if one is set, hears of its initialization,
 * spawning and destruction. The family's own step runs first, so the companion is told when that
 * is done. SetTankWeapon has to come before a step for the companion to hear of it.
 */
#pragma once
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/player/weapon/IHasTankWeapon.h"

namespace Logic::Weapon {

// A launcher that tells the companion on its tank of its life, if it has one.
template <class Family>
class TankMountable : public Family, public IHasTankWeapon {
 public:
  Ref<IWeapon> TankWeapon() const override { return tankWeapon; }
  void SetTankWeapon(Ref<IWeapon> weapon) override { tankWeapon = weapon; }

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override {
    Family::InitializeWeapon(projectileControl, controller);
    if (tankWeapon) tankWeapon->OnWeaponInitialized();
  }
  void SpawnWeapon() override {
    Family::SpawnWeapon();
    if (tankWeapon) tankWeapon->OnWeaponSpawned();
  }
  void WeaponDestroyed() override {
    // Checked before the family's step, which may set the flag itself; a repeated call tells the
    // companion nothing.
    if (this->isDestroyed) return;
    Family::WeaponDestroyed();
    if (tankWeapon) tankWeapon->OnWeaponDestroyed();
  }

 protected:
  Ref<IWeapon> tankWeapon;
};

}  // namespace Logic::Weapon
