/*
 * Declares a cannon whose covers open and close as one group around each shot. OnFrame starts
 * OpenCover, WeaponShoot leads on to CloseCover, and coverWorking holds off a new cycle in
 * between. Joints and motors are made in InitiazileWeapon, so the cover and speed lists must be
 * filled before it.
 */
#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon behind several covers that swing together. It shows itself for a while before it fires.
class UniversalWeaponCannonCoverShootDelay : public UniversalWeaponCannon {
 public:
  std::vector<Ref<WeaponPart>> cannonCovers;
  // Closing speeds are given on their own and are not derived from the opening ones, so the sign
  // has to be set in both lists.
  std::vector<float> coversOpeningSpeed, coversClosingSpeed;  // one a cover
  float waitTimeForOpenCover = 1;
  float delayShoot = 0;  // after the covers are open
  SoundName openCoverSound;
  FIELDS(UniversalWeaponCannonCoverShootDelay, UniversalWeaponCannon, cannonCovers, coversOpeningSpeed,
         coversClosingSpeed, waitTimeForOpenCover, delayShoot, openCoverSound)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart&) override;
  void OnPartUnFrozen(WeaponPart&) override;
  void WeaponShoot() override;
  void OnFrame() override;

 protected:
  Routine OpenCover();
  Routine CloseCover();
  bool IsAllCoversDestroyed() const;
  bool IsAllCoversFrozen() const;
  bool IsAllCoversReachLowOrUpperLimit() const;
  bool IsAllCharacterPlayForceAnim() const;  // not when it has none

  // The last two are true only during a swing, and not both at once; coverWorking also covers the
  // waits and the shot.
  bool coverWorking = false, isCoverOpening = false, isCoverClosing = false;
  std::vector<Ref<HingeJoint>> coversJoint;
  std::vector<JointMotor> coversMotorOpenning, coversMotorCloseing;

 private:
  bool MayWork();
  // Destroyed covers can't hold up the cycle, even if they count as frozen.
  bool AreCoversFree() const { return !IsAllCoversFrozen() || IsAllCoversDestroyed(); }
  Routine ShootUncovered();
  Routine UntilCoversAreFree();
  Routine UntilAnyOperatorWorks();
  void Swing(bool open);
  void AbandonCycle();
};

}  // namespace Logic::Weapon::UniversalWeapon
