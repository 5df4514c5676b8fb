#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon behind a cover. It aims while that is shut, opens it, fires, shuts it, and only then recharges.
class UniversalWeaponCannonCover : public UniversalWeaponCannon {
 public:
  float coverOpeningSpeed = 100, coverClosingSpeed = -200;
  float waitTimeForOpenCover = 1;      // without its cover it waits twice as long
  float waitTimeForCloseCover = 0.5f;  // after the shot
  SoundName openCoverSound;
  Ref<WeaponPart> cannonCover;
  FIELDS(UniversalWeaponCannonCover, UniversalWeaponCannon, coverOpeningSpeed, coverClosingSpeed, waitTimeForOpenCover,
         waitTimeForCloseCover, openCoverSound, cannonCover)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart&) override;
  void OnPartUnFrozen(WeaponPart&) override;
  void WeaponShoot() override;
  void OnFrame() override;

 protected:
  void InitializeCovers();
  Routine OpenCover();
  Routine CloseCover();

  bool coverWorking = false, isCoverOpening = false, isCoverClosing = false;
  Ref<HingeJoint> coverJoint;
  JointMotor coverMotorOpenning, coverMotorCloseing;

 private:
  bool MayWork();
  Routine ShootUncovered();
  Routine UntilCoverIsFree();
  Routine UntilSwung();
  void Swing(bool open);
  void AbandonCycle();
};

}  // namespace Logic::Weapon::UniversalWeapon
