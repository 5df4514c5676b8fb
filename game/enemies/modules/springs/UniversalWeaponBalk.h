#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/joints/Joint.h"

class LineRenderer;
class SliderJoint;

namespace Logic::Weapon::UniversalWeapon {

// A piston on a spring. It does not aim: it sinks slowly with its load, and flings that along its own y axis.
class UniversalWeaponBalk : public UniversalWeaponCannon {
 public:
  INNER_ENUM(MechanismStatus, Default = 0, Pull = 1, Push = 2)

  float springPullingSpeed = -1, springPushingSpeed = 20;
  Ref<SliderJoint> springMechanismJoint;
  Ref<LineRenderer> springLineRenderer;  // its second point is the spring's free end
  Ref<Transform> springFollowObject;
  FIELDS(UniversalWeaponBalk, UniversalWeaponCannon, springPullingSpeed, springPushingSpeed, springMechanismJoint,
         springLineRenderer, springFollowObject)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnFrame() override;

 protected:
  virtual bool IsInCameraBounds() const;
  void GetCannonShootForce() override;

 private:
  bool MayWork();
  void AdvanceMechanism();
  void SeatProjectile();
  void Release();
  void SpareForceAboveTower();
  void Drive(MechanismStatus status);
  void DrawSpring() const;
  void ResetSpring();

  MechanismStatus mechanismStatus = MechanismStatus::Default;
  JointMotor motorPull, motorPush, motorStatic;
  Vector3 springDefaultEndPosition;
};

}  // namespace Logic::Weapon::UniversalWeapon
