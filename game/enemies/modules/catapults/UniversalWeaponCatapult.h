#pragma once
#include "game/core/math/BoundingBox.h"
#include "game/core/sound/SoundName.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "runtime/physics/joints/Joint.h"

class HingeJoint;

namespace Logic::Weapon::UniversalWeapon {

// A spoon on a hinge, which motors swing back and then forward. The swing is for the eye: the flight follows from the
// aim distance alone, 1 for the weakest throw and 12 for the strongest.
class UniversalWeaponCatapult : public UniversalWeaponWithProjectile {
 public:
  INNER_ENUM(SpoonMode, Fall = 0, Rise = 1)

  Ref<WeaponPart> weaponSpoon;
  float FallMotorSpeed = 250, RaiseMotorSpeed = -1000, MaxMotorForce = 20000;
  float AngleToStartRiseSpoon = 20;  // how far back the strongest throw takes it
  float AngleToShoot = 63;
  bool IsFallDefaultState = false;                              // it rests drawn back
  bool IsInvertSides = false;                                   // its angle falls during the throw
  float DelayBeforeStartRecharging = 0, RechargingTime = 0.5f;  // both pass before the recharge begins
  bool DisableAutoShoot = false;                                // it never counts as recharged again
  int CountProjectilesToShoot = 1;
  float ShootMultiplier = 1;
  bool isPlayTrailEffect = true;
  bool isWeaponSuperAccuracy = false;
  bool overrideAngle = false;
  int minOverrideAngle = 0, maxOverrideAngle = 0;  // aim distances
  float horizontalExtendRight = 3;                 // the margin by which its unit counts as in view
  SoundName soundNameSpoonAiming = "CatapultAiming", soundNameSpoonRecharging;
  FIELDS(UniversalWeaponCatapult, UniversalWeaponWithProjectile, weaponSpoon, FallMotorSpeed, RaiseMotorSpeed,
         MaxMotorForce, AngleToStartRiseSpoon, AngleToShoot, IsFallDefaultState, IsInvertSides,
         DelayBeforeStartRecharging, RechargingTime, DisableAutoShoot, CountProjectilesToShoot, ShootMultiplier,
         isPlayTrailEffect, isWeaponSuperAccuracy, overrideAngle, minOverrideAngle, maxOverrideAngle,
         horizontalExtendRight, soundNameSpoonAiming, soundNameSpoonRecharging)

  // The aim distance that lands a throw there; -1 when none does.
  float CalculateAimingAngleToHit(float x, float y) const;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void SetSuperAccuracy() override { isWeaponSuperAccuracy = true; }
  void StartWeaponRecharge(bool isFastShoot) override;
  void StopWeaponShooting() override;
  void LoadProjectileToWeapon() override;
  void FreeLoadedWeapon() override { DropLoadedProjectile(); }
  void OnPartFrozen(WeaponPart&) override { FreeLoadedWeapon(); }
  void OnFrame() override;

 protected:
  void InitializeMotors();
  bool CheckLauncherDestroyed();  // and if so, the module is destroyed too
  bool MayWork();
  void DampSpoonAtLimit();
  Routine CatapultRecharge(float rechargeTime);

  void GetNextSpoonDistance();
  void CalculateTopBounds(float x, float y);     // throws that pass over this place
  void CalculateBottomBounds(float x, float y);  // throws that fall short of it
  void SetCharacterAnimation();
  Vector2 ThrowImpulse() const;

  Routine SpoonShooting();
  Routine SwingSpoon();  // back, and forward to where it lets go
  Routine UntilSpoonThaws();
  bool CheckSpoonRotation(float angle, SpoonMode mode) const;
  virtual void SpoonShoot(Vector2 force);
  using UniversalWeaponWithProjectile::ShootDefaultOrToManualTarget;
  void ShootDefaultOrToManualTarget(Vector2 defaultForce);

  Ref<HingeJoint> spoonJoint;
  JointMotor spoonMotorFallSpoon, spoonMotorRiseSpoon, staticMotor;
  RoutineHandle throwRoutine;
  bool spoonAimingStarted = false;
  float spoonAimDistance = 0, minSpoonDistance = 0, maxSpoonDistance = 0;
  float maxForce = 0;
  BoundingBox targetBounds;  // of the player's weapon
  bool boundsSetted = false;
  bool canShootTop = true;

 private:
  bool MeasureTarget();  // false when there is none
  void AimToMiss();
};

}  // namespace Logic::Weapon::UniversalWeapon
