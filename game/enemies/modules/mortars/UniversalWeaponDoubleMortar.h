#pragma once
#include "game/enemies/modules/mortars/UniversalWeaponMortar.h"

namespace Logic::Weapon::UniversalWeapon {

// Two tubes that fire one after the other, and break together.
class UniversalWeaponDoubleMortar : public UniversalWeaponMortar {
 public:
  float delayForSecondShoot = 0.25f;
  Ref<WeaponPart> secondLauncher;
  Ref<Transform> secondProjectilePosition;
  FIELDS(UniversalWeaponDoubleMortar, UniversalWeaponMortar, delayForSecondShoot, secondLauncher,
         secondProjectilePosition)

  void FreeLoadedWeapon() override;
  void LoadProjectileToWeapon() override;

 protected:
  bool CheckLauncherDestroyed() override;
  void CannonShootTime() override;
  virtual void SecondCannonShoot();

  ProjectileRef secondProjectile;

 private:
  void LoadSecondProjectileToCannon();
  bool IsSecondTakenAway() const;  // by another weapon, as a pool hands its projectiles round
  Routine DelaySecondShoot();
};

}  // namespace Logic::Weapon::UniversalWeapon
