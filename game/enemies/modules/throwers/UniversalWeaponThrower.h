#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// The first operator is the launcher: he throws on the arc that ends at his target, as far as his sector lets him.
class UniversalWeaponThrower : public UniversalWeaponCannon {
 public:
  Ref<SceneObject> projectilePreview;  // in his hand; his reloading shows it again
  std::string reloadTrigger = "reload", shotTrigger = "shot";
  float aimingRange = 90;  // the width of the sector
  FIELDS(UniversalWeaponThrower, UniversalWeaponCannon, projectilePreview, reloadTrigger, shotTrigger, aimingRange)

  Vector2 Up() const { return Vector2{0, 1}.Rotated(cannonUpAdjustment); }
  Vector2 MaxDirection() const { return Up().Rotated(-aimingRange / 2); }
  Vector2 MinDirection() const { return Up().Rotated(aimingRange / 2); }

  void StartWeaponRecharge(bool isFastShoot) override;
  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void LoadProjectileToWeapon() override;
  void WeaponShoot() override {}
  void ShootDefaultOrToManualTarget() override;
  void RecalculateAngles() override { WeaponPrepareShootingEvent()(); }
  void OnFrame() override;

 protected:
  void RecalculateSuperAccuracyAngles() override {}
  void FillMinMaxLauncherAngles() override {}
  Vector2 GetLauncherPosition() override { return bodyPart->Position(); }
  Vector2 GetPredictionProjectilePosition() override { return {}; }
  Vector2 GetShootingDirection() override { return {}; }
  bool CheckCannonRotation() override { return true; }
  bool CheckLauncherDestroyed() override { return false; }
  void RotateLauncher() override {}

  // What he does before the projectile leaves.
  virtual Tween RotateCannonToVelocityDirectionImpl(SequenceTarget&) { return Tween::Sequence(); }
  static float FromUp(Vector2 direction) { return SignedAngle(Vector2{0, 1}, direction); }
  float ShareOfSector(Vector2 direction) const;  // 0 at MinDirection, 1 at MaxDirection
  void TriggerOperator(const std::string& trigger) const;

  Ref<Transform> bodyPart;

 private:
  void OnShot(ProjectileRef projectile);
  Tween InternalRotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget);
  Vector2 GetDefaultTargetPosition() const;

  std::optional<Vector2> ownTarget;  // the last one that he chose for want of an order
};

}  // namespace Logic::Weapon::UniversalWeapon
