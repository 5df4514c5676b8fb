#pragma once
#include "game/core/math/BoundingBox.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

// Throws as a catapult does, but at once and without a spoon. Unless it is automatic it only loads and aims, and its
// unit says when.
class UniversalWeaponCanopy : public UniversalWeaponWithProjectile {
 public:
  bool overrideAngle = false;
  int minOverrideAngle = 0, maxOverrideAngle = 0;  // aim distances
  int CountProjectilesToShoot = 1;
  float ShootMultiplier = 1;
  bool isWeaponSuperAccuracy = false;
  Ref<WeaponPart> launcherPart;
  float horizontalExtendRight = 8;  // the margin by which its unit counts as in view
  FIELDS(UniversalWeaponCanopy, UniversalWeaponWithProjectile, overrideAngle, minOverrideAngle, maxOverrideAngle,
         CountProjectilesToShoot, ShootMultiplier, isWeaponSuperAccuracy, launcherPart, horizontalExtendRight)

  void WeaponShootOutside();                                // recharged or not
  float CalculateAimingAngleToHit(float x, float y) const;  // an aim distance; -1 when none lands there

  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override { DropLoadedProjectile(); }
  void StopWeaponShooting() override;
  void Reset() override;
  void LoadProjectileToWeapon() override;
  void WeaponShoot() override;
  void OnFrame() override;

 private:
  struct Distances {
    float min, max;
  };

  bool MayWork();
  Routine CatapultRecharge(float rechargeTime);
  void GetNextSpoonDistance();
  bool MeasureTarget();  // false when there is none
  Distances AimToMiss();
  Distances CalculateTopBounds(float x, float y) const;     // throws that pass over this place
  Distances CalculateBottomBounds(float x, float y) const;  // throws that fall short of it

  bool spoonAimingStarted = false;
  float spoonAimDistance = 0;
  BoundingBox targetBounds;  // of the player's weapon
  bool boundsSetted = false;
  bool canShootTop = true;
};

}  // namespace Logic::Weapon::UniversalWeapon
