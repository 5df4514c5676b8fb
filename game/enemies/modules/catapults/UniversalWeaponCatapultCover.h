/*
 * Declares a catapult that throws from under hinged covers: their settings, the routines that
 * open, throw and close, and the flag and joints these share. The speeds, covers and limit states
 * are parallel lists, so a coverIndex names the same cover in each. The questions whether all are
 * opened or all are closed go through one comparison, each with its own list of states.
 */
#pragma once
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"

namespace Logic::Weapon::UniversalWeapon {

// A catapult below covers, which swing open for each throw.
class UniversalWeaponCatapultCover : public UniversalWeaponCatapult {
 public:
  // The defaults serve two covers that swing opposite ways: cover 0 opens at 100 and closes at
  // -200, cover 1 opens at -100 and closes at 200.
  std::vector<float> coverOpeningSpeed{100, -100}, coverClosingSpeed{-200, 200};  // one a cover
  float waitTimeForOpenCover = 1, waitTimeForCloseCover = 0.5f;
  SoundName openCoverSound;
  std::vector<Ref<WeaponPart>> covers;
  std::vector<LimitState> coversOpenedState, coversClosedState;  // where each hinge then rests
  FIELDS(UniversalWeaponCatapultCover, UniversalWeaponCatapult, coverOpeningSpeed, coverClosingSpeed,
         waitTimeForOpenCover, waitTimeForCloseCover, openCoverSound, covers, coversOpenedState, coversClosedState)

  bool IsAllCoversOpened() const { return AreCoversAt(coversOpenedState); }
  bool IsAllCoversClosed() const { return AreCoversAt(coversClosedState); }
  bool IsAllCoversDestroyed() const;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void WeaponShoot() override;
  void ManualWeaponShoot() override {}  // the throw that fired it is under way, and closes the covers
  void OnFrame() override;

 private:
  void InitializeCovers();
  bool MayOpen();
  Routine OpenCover(size_t coverIndex);
  Routine ThrowUncovered();
  Routine CloseCover(size_t coverIndex);
  Routine UntilFree(size_t coverIndex);
  bool AreCoversAt(const std::vector<LimitState>& states) const;
  void AbandonCycle();

  bool coverWorking = false;
  std::vector<Ref<HingeJoint>> coverJoints;
  std::vector<JointMotor> coverMotorOpenning, coverMotorCloseing;
};

}  // namespace Logic::Weapon::UniversalWeapon
