#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundName.h"
#include "game/core/values/RangedFloat.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"

class HingeJoint;
class IUniversalPart;

namespace Logic::Weapon::UniversalWeapon {

// A launcher that turns on a hinge. It recharges, loads, aims at some height on the player's side, turns there and
// fires. It shoots against its own x axis, to the left, so a smaller angle shoots higher.
class UniversalWeaponCannon : public UniversalWeaponWithProjectile {
 public:
  Ref<SceneObject> launcher;    // a part or a stickman; the limits of its hinge are those of the aim
  float rotationSpeed = 0.75f;  // degrees a frame
  bool shootWithoutRotation = false;
  bool isDelayRechargeAfterCharacterDeath = false;
  OptionalField<RangedFloat> firstShootDelay;  // its first recharge in view
  bool fetchShootDelayFromLevelSettings = false;

  // The aim
  bool isSuperAccuracy = false;                                 // worked out, not drawn by chance
  float bottomViewportOffset = 0.3f, topViewportOffset = 0.7f;  // as shares of the view's height
  float shootForceMultiplier = 1;
  Vector2 overrideShootDirection;
  bool isRecalculateAnglesBeforeShoot = false, isRecalculateAngleAlweys = false;
  bool needInvertAngles = true;  // a hinge counts against the angle of its object
  float additionalAngle = 0;     // taken off both limits of the hinge
  bool isNeedOverrideAngle = false;
  float minOverrideAngle = -30, maxOverrideAngle = 20;

  // Shots at a place
  bool rotateCannonToShootDirection = true;
  float wantedRotationSpeed = 0;  // degrees a second
  float maxRotationDuration = 3;
  float cannonUpAdjustment = 0;       // from the launcher's y axis to its barrel
  OptionalField<RangedFloat> limits;  // of the barrel, from the y axis of what carries it

  // What is seen and heard of a shot
  SoundName soundEffectName = "CannonShoot";
  EffectManager::EffectsType effectShootType = EffectManager::EffectsType::CannonShoot;
  float delayShootEffect = 0;  // below 0: so long before the recharge ends
  bool isShootEffectEnabled = true, isShootEffectAsChild = false, isInvertAngleEffect = false;
  float effectAngleOffset = 0;
  Ref<Transform> fxTransformProvider;
  std::string preShootingCharacterAnimation, preShootingCharacterAnimationTrigger;  // of the first operator
  float preShootingAnimationNormalizedExitTime = 0.98f;

  FIELDS(UniversalWeaponCannon, UniversalWeaponWithProjectile, launcher, rotationSpeed, shootWithoutRotation,
         isDelayRechargeAfterCharacterDeath, firstShootDelay, fetchShootDelayFromLevelSettings, isSuperAccuracy,
         bottomViewportOffset, topViewportOffset, shootForceMultiplier, overrideShootDirection,
         isRecalculateAnglesBeforeShoot, isRecalculateAngleAlweys, needInvertAngles, additionalAngle,
         isNeedOverrideAngle, minOverrideAngle, maxOverrideAngle, minLauncherBound, maxLauncherBound,
         rotateCannonToShootDirection, wantedRotationSpeed, maxRotationDuration, cannonUpAdjustment, limits,
         soundEffectName, effectShootType, delayShootEffect, isShootEffectEnabled, isShootEffectAsChild,
         isInvertAngleEffect, effectAngleOffset, fxTransformProvider, preShootingCharacterAnimation,
         preShootingCharacterAnimationTrigger, preShootingAnimationNormalizedExitTime)

  Event<UniversalWeaponCannon&, ProjectileRef> BaseShot;                  // not for shots at a place
  std::function<Tween(SequenceTarget&)> RotateCannonToVelocityDirection;  // in place of the usual turn before those

  // On its host's order
  void WeaponShootOutside();
  using UniversalWeaponWithProjectile::Shoot;
  Tween Shoot(Vector2 targetPosition, float shootVelocityMagnitude, float fallbackProjectileFlyDuration,
              float targetRotationSpeed, float maxDuration, float cannonUp, Initializer initializer = {});
  Tween Shoot(Vector2 targetPosition, float projectileFlyDuration, float targetRotationSpeed, float maxDuration,
              float cannonUp, Initializer initializer = {});

  virtual Ref<HingeJoint> LauncherJoint() const;
  virtual Ref<Transform> LauncherRoot() const { return launcher->transform; }
  std::array<float, 2> GetBounds() const { return {minBound, maxBound}; }
  RangedFloat WorldSpaceLimits() const;
  float NormalizedLimitedLauncherRotation() const;  // 0 to 1 between those
  virtual void RecalculateAngles();
  static Vector2 AimPoint(float viewportHeight);
  // With which a ball that lies in an island's barrel still comes down on the player from its lowest aim.
  static float MostForce(const Projectile::BaseProjectile& ball, float lowestAim);

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void SetSuperAccuracy() override;
  void StartWeaponRecharge(bool isFastShoot) override;
  void LoadProjectileToWeapon() override;
  void ShootDefaultOrToManualTarget() override;
  void WeaponShoot() override;
  void ManualWeaponShoot() override {}
  void FreeLoadedWeapon() override;
  void OnFrame() override;

 protected:
  // The cycle
  virtual bool CheckLauncherDestroyed();  // and if so, the module is destroyed too
  virtual void PreloadProjectileLogic();
  virtual void CannonShootTime();
  virtual void PlayPreshootingCharacterAnim();
  virtual bool IsProjectileAlive();
  virtual void PlayShootEffect();
  virtual bool PlaysOwnShotSound() const { return false; }  // as guns that fire salvos do
  bool IsLauncher(const WeaponPart& part) const;
  bool IsLauncherFrozen() const;
  bool IsLauncherBelowTopAndLeftOfEdge() const;
  void PlayShotSound() const;

  // The aim: in UniversalWeaponCannonAim.cpp
  virtual void RecalculateSuperAccuracyAngles();
  virtual void FillMinMaxLauncherAngles();
  virtual Vector2 GetLauncherPosition();
  virtual Vector2 GetPredictionProjectilePosition();
  virtual Vector2 GetShootingDirection();
  virtual void GetCannonAimingDistance();                            // draws the angle
  virtual void GetCannonShootForce();                                // draws the impulse
  virtual Vector2 GetShootingVelocity(Vector2 trajectoryDirection);  // an impulse
  virtual bool CheckCannonRotation();
  virtual void RotateLauncher() { TurnLauncherBy(rotationSpeed); }
  void TurnLauncherBy(float mostDegrees);
  void RecalculateAnglesIf(bool wanted);  // or before the first shot
  void RecalculateStupidAngles();
  void SetCharacterAnimationTime();
  void DrawAim();  // angle and impulse, a miss if it is to miss, and the operators' pose
  bool AimsExactly() const { return isSuperAccuracy && !isStupid; }
  void AimStraightAtPlayer();
  void SetBounds(float angle, float otherAngle);
  Vector2 ExactTarget(float scatter) const;
  Vector2 MuzzleAt(float angle);
  Tween RotateCannonAndShootProjectile(ShotTween baseShootTween, float targetRotationSpeed, float maxDuration,
                                       float cannonUp);

  Ref<IUniversalPart> launcherPart;
  float minLauncherBound = 0, maxLauncherBound = 0;  // what the hinge allows
  float minBound = 0, maxBound = 0;                  // where the player is
  float cannonRotationAngle = 0;                     // of the next shot
  float cannonShootForce = 0;                        // its impulse, below 0 to the left
  float rechargeTime = 0;
  double startRechargeTime = 0;  // in real time
  bool isVisible = false, isFirstRechargeWhenApears = false;
  RoutineHandle characterAnimationProgressRoutine;

 private:
  bool IsHeldUp() const;
  void NoteComingIntoView();
  void AdvanceCycle();
  void StartAiming();
  Routine Recharge(float seconds);
  Routine UntilFreeToRecharge();
  Routine ShootAfterOperatorsAnimation();
  bool IsPreShootingAnimationOver() const;
  float LauncherParentAngle() const;
  Tween TurnHingeTo(SequenceTarget& shot, float speed, float maxDuration, float cannonUp);
  void EndTurnedShot();

  float turnedInVain = 0;  // degrees since it was last on its aim
};

}  // namespace Logic::Weapon::UniversalWeapon
