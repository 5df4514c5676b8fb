#pragma once
#include "game/enemies/framework/BallistaBase.h"
#include "game/player/launchers/PlayerLauncher.h"

namespace Logic::Weapon {

// What cannons and ballistas share: a barrel or a bow on a hinge that turns against the drag, and fires the harder the
// longer that is.
class SwivelLauncher : public PlayerLauncher<Ballista::BallistaBase> {
 public:
  Ref<Transform> projectilePosition;  // its right axis is the direction of fire
  FIELDS(SwivelLauncher, PlayerLauncher, shieldPositions, aimHolder, shotHarm, projectilePosition)

  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject& launcher) override;

 protected:
  // The object that turns. It has a WeaponPart, a Body and a HingeJoint with limits.
  virtual SceneObject& Swivel() const = 0;

  virtual void MobileControl();
  void EditorControl();  // the same by the mouse
  virtual void GetShootDistance() = 0;
  virtual void RotateLauncher();
  virtual void RotateItself(float speedMulti);
  virtual void SetCharactersAnimatorTime();
  virtual void Aiming(Vector2 shootVector);
  virtual void DrawAimPoint(int aimStep, Vector2 shootVector, Vector2 aimPos);
  void CalculateAngleToRotate();

  void ReadHinge();
  void TurnWithin(float lowest, float highest);
  void TurnTowardsAim(Transform& swivel, float speedMulti) const;
  static float LongestPull();
  float Pull() const { return Distance(swipeStartPosition, swipeEndPosition); }
  float PullShare() const;  // of the longest
  float PowerOfPull(float least, float perUnit, float beyond) const;
  void Collapse();

  Ref<Projectile::BaseProjectile> projectile;
  Vector2 shootPower;  // the impulse that a release would give
  float angleToRotate = 0, minLauncherRotate = 0, maxLauncherRotate = 0;
  Quaternion launcherDefaultRotation;

 private:
  void Obey(Gesture gesture);
};

}  // namespace Logic::Weapon
