#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon that fires several kinds of projectile in turn, each a while after it has taken aim.
class UniversalWeaponCannonProjetileDifferentType : public UniversalWeaponBase, public IHasDamageMultipliers {
 public:
  bool isDelayRechargeAfterCharacterDeath = false;
  float bottomViewportOffset = 0.3f, topViewportOffset = 0.7f;  // of its aim, as shares of the view's height
  float rotationSpeed = 0.75f;                                  // degrees a frame
  float delayShoot = 1;

  // One of each for every kind
  std::vector<ProjectileSettings> projectileSettings;
  std::vector<float> shootForceMultipliers{1};
  std::vector<EffectManager::EffectsType> effectShootTypes{EffectManager::EffectsType::CannonShoot};

  bool isShootEffectEnabled = true, isShootEffectAsChild = false, isInvertAngleEffect = false;
  bool needInvertAngles = false;  // a hinge counts against the angle of its object
  bool shootWithoutRotation = false;
  bool isRecalculateAnglesBeforeShoot = false;
  Ref<WeaponPart> cannonLauncher;                     // with a hinge
  std::vector<Ref<WeaponPart>> partsCanStopShooting;  // while they are frozen
  Ref<Transform> projectilePosition;
  float minLauncherBound = 0, maxLauncherBound = 0;  // what the hinge allows
  FIELDS(UniversalWeaponCannonProjetileDifferentType, UniversalWeaponBase, isDelayRechargeAfterCharacterDeath,
         shootForceMultipliers, bottomViewportOffset, topViewportOffset, rotationSpeed, delayShoot, projectileSettings,
         effectShootTypes, isShootEffectEnabled, isShootEffectAsChild, isInvertAngleEffect, needInvertAngles,
         shootWithoutRotation, isRecalculateAnglesBeforeShoot, cannonLauncher, partsCanStopShooting, projectilePosition,
         minLauncherBound, maxLauncherBound)

  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }
  bool IsPartsCanStopShootingFrozen() const;

  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override;
  void StartWeaponShooting(bool isFastShoot) override;
  void Reset() override;
  void OnFrame() override;

 protected:
  virtual void RecalculateAngles();
  virtual void OverrideProjectileData(Projectile::BaseProjectile& projectile);
  virtual void GetCannonShootForce();
  virtual void CannonShoot();
  virtual bool CheckLauncherDestroyed();  // and if so, the module is destroyed too
  void LoadProjectileToCannon();
  Vector2 GetShootingVelocity(size_t projectileId, Vector2 direction) const;  // an impulse
  bool CheckCannonRotation() const;

 private:
  const ProjectileSettings& Kind() const { return projectileSettings.at(indexProjectileType); }
  bool MayWork();
  Routine CannonRecharge(float time);
  void StartAiming();
  void DrawAim();
  void RecalculateStupidAngles();
  Routine DelayShoot();
  void Fire();
  bool IsProjectileTakenAway() const;

  Ref<Projectile::BaseProjectile> cannonProjectile;
  float minBound = 0, maxBound = 0;  // where the player is
  float cannonRotationAngle = 0, cannonShootForce = 0;
  float rechargeTime = 0;
  double startRechargeTime = 0;  // in real time
  size_t indexProjectileType = 0;
  bool isFirstShoot = false;
  RoutineHandle delayedShot;
  ExtraValuesCollection damageMultipliers;
};

}  // namespace Logic::Weapon::UniversalWeapon
