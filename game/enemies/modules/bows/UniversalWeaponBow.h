#pragma once
#include "game/enemies/modules/IWeaponWithAccuracySettings.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/time/Curve.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon whose launcher is an archer, its first operator. It aims by showing that moment of his animation which
// belongs to the angle. A larger angle shoots higher.
class UniversalWeaponBow : public UniversalWeaponCannon, public IWeaponWithAccuracySettings {
 public:
  std::string aimingAnimationName = "bowaiming";
  float minAimingAngle = -30, maxAimingAngle = 30;  // at its start and its end
  Vector2 animationAngleClamp{0, 0.999f};
  Curve flyTimeByLauncherY = Curve::Line(2, 2);  // of an arrow at a stickman, by the bow's height in the view
  FIELDS(UniversalWeaponBow, UniversalWeaponCannon, aimingAnimationName, minAimingAngle, maxAimingAngle,
         animationAngleClamp, shootOnlyPlayerStickmans, flyTimeByLauncherY)

  bool ShootOnlyPlayerStickmans() const override { return shootOnlyPlayerStickmans; }
  void SetShootOnlyPlayerStickmans(bool only) override { shootOnlyPlayerStickmans = only; }
  float GetCurrentAimingAnimationTime() const;
  float ConvertAnimationTimeToAngle(float time) const { return LerpUnclamped(minAimingAngle, maxAimingAngle, time); }

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void StartWeaponRecharge(bool isFastShoot) override;
  void RecalculateAngles() override;
  void WeaponShoot() override;

 protected:
  void FillMinMaxLauncherAngles() override;
  Vector2 GetLauncherPosition() override { return bodyPart->Position(); }
  Vector2 GetPredictionProjectilePosition() override { return MuzzleAt(cannonRotationAngle - 180); }
  Vector2 GetShootingDirection() override { return Direction(-cannonRotationAngle); }
  Vector2 GetShootingVelocity(Vector2 trajectoryDirection) override;
  bool CheckCannonRotation() override;
  void RotateLauncher() override;
  void PlayPreshootingCharacterAnim() override;

  Ref<Transform> bodyPart;

 private:
  void RecalculateAnglesToShootOnlyStickmans();
  Vector2 VelocityToStickman(const Projectile::BaseProjectile& arrow) const;
  float TargetAnimationTime() const;

  bool shootOnlyPlayerStickmans = false;
  Vector3 projectileSpawnDefaultRot;
  Vector2 cachedTarget;
  float cachedFlyingDuration = 0;
};

}  // namespace Logic::Weapon::UniversalWeapon
