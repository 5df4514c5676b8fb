#pragma once
#include "game/enemies/modules/mortars/UniversalWeaponMortar.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A mortar below a hatch, which has one second to swing clear before each shot.
class UniversalWeaponMortarCover : public UniversalWeaponMortar {
 public:
  Ref<WeaponPart> cannonCover;                              // with a hinge
  float coverOpeningSpeed = 100, coverClosingSpeed = -200;  // degrees a second
  FIELDS(UniversalWeaponMortarCover, UniversalWeaponMortar, cannonCover, coverOpeningSpeed, coverClosingSpeed)

  void OpenCowerAndShoot();  // on its host's order, recharged or not

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponShoot() override;
  void OnFrame() override;

 private:
  bool MayWork();
  Routine OpenCover();
  Routine CloseCover();
  Routine UntilCoverIsFree();
  void PoseOperator(const std::string& parameter, bool on) const;
  void AbandonCycle();

  bool coverWorking = false;
  Ref<HingeJoint> coverJoint;
  JointMotor coverMotorOpenning, coverMotorCloseing;
};

}  // namespace Logic::Weapon::UniversalWeapon
