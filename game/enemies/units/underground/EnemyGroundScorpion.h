#pragma once
#include "game/enemies/framework/ground/UnderGroundWeaponGeneric.h"

class HingeJoint;

namespace Logic::Weapon {

// Comes up near the right edge and then roams. After each shot of its module "Cannon" it hides that behind its claws;
// its module "Machinegun" fires as it likes.
class EnemyGroundScorpion : public UnderGroundWeaponGeneric {
 public:
  float xOffsetFromRightBoundStartDigging = 5, xOffsetFromRightBoundEndDigging = -3;  // of its climb
  Ref<Animator> machinegunAnim;                                                       // on the gun's part
  JointMotor motorClaw;
  Ref<HingeJoint> topClaw, bottomClaw;  // shut at their upper limits
  FIELDS(EnemyGroundScorpion, UnderGroundWeaponGeneric, xOffsetFromRightBoundStartDigging,
         xOffsetFromRightBoundEndDigging, machinegunAnim, motorClaw, topClaw, bottomClaw)

  void SpawnWeapon() override;
  std::vector<Vector3> GetRoutePoints() override;
  void OnCompletedUndergroundMoving() override;
  void StopWeaponMoving() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnBubbleStateChanged(bool state) override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  void SetOut();
  void SetNewDestinationPos();
  static float GetXPosition(float value);
  static float DrawPlace();
  float GetXPos() const;
  Routine CoverClaw();
  Routine UntilClawsFree();
  void DriveClaws(float speed);
  void PlayCrew(std::string_view state) const;

  Ref<WeaponPart> machinegun;
  bool isMoveLeft = true;
  Tween surfacing;
};

}  // namespace Logic::Weapon
