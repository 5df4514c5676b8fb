/*
 * Declares the covered machine gun: its settings for each cover, the hooks it overrides to drive
 * the covers, and the state its opening and closing routines share.
 */
#pragma once
#include "game/enemies/modules/cannons/UniversalWeaponMachinegun.h"

namespace Logic::Weapon::UniversalWeapon {

// A machine gun behind covers, which open for each salvo.
class UniversalWeaponMachinegunCover : public UniversalWeaponMachinegun {
 public:
  // Entry i here goes with entry i of the speeds, rest states, joints and motors, so a cover added
  // or moved must be matched in those lists.
  std::vector<Ref<WeaponPart>> cannonCovers;
  // The opposite signs swing a pair of covers apart and together again; by default they close at
  // twice the opening speed, 200 against 100.
  std::vector<float> coverOpeningSpeed{100, -100}, coverClosingSpeed{-200, 200};  // one a cover
  std::vector<LimitState> coversOpenedState, coversClosedState;                   // where its hinge then rests
  float waitTimeForOpenCover = 1;
  SoundName openCoverSound;
  FIELDS(UniversalWeaponMachinegunCover, UniversalWeaponMachinegun, cannonCovers, coverOpeningSpeed, coverClosingSpeed,
         coversOpenedState, coversClosedState, waitTimeForOpenCover, openCoverSound)

  void CloseCovers();
  bool IsAllCoversOpened() const { return AreCoversAt(coversOpenedState); }
  bool IsAllCoversClosed() const { return AreCoversAt(coversClosedState); }
  bool IsAllCoversDestroyed() const;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartUnFrozen(WeaponPart&) override;
  void OnFrame() override;

 protected:
  // The end of the salvo leads to the recharge by way of CloseCover, which asks for it once the
  // covers have shut.
  void EndQueueShooting() override { CloseCovers(); }
  Routine OpenCover(size_t coverIndex);
  Routine CloseCover(size_t coverIndex);

  bool coverWorking = false, isCoverOpening = false, isCoverClosing = false;
  std::vector<Ref<HingeJoint>> coverJoints;
  std::vector<JointMotor> coverMotorOpenning, coverMotorCloseing;

 private:
  bool MayWork();
  void OpenCovers();
  Routine ShootUncovered();
  Routine UntilFree(size_t coverIndex);
  bool AreCoversAt(const std::vector<LimitState>& states) const;
  void AbandonCycle();
};

}  // namespace Logic::Weapon::UniversalWeapon
