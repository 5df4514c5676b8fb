/*
 * Declares a laser whose shot waits for hinged covers to open and which shuts them afterwards. The
 * public fields set speeds, delays and resting states, the overrides tie the cover cycle to the
 * base class, and the private routines carry it out. The lists are matched by index: cover 1 goes
 * with speed 1 and joint 1.
 */
#pragma once
#include "game/core/sound/SoundName.h"
#include "game/enemies/modules/rays/UniversalWeaponLaser.h"
#include "runtime/physics/joints/Joint.h"

class HingeJoint;

namespace Logic::Weapon::UniversalWeapon {

// A laser behind flaps, each of which opens and shuts by a routine of its own.
class UniversalWeaponLaserCover : public UniversalWeaponLaser {
 public:
  std::vector<float> coverOpeningSpeed{100, -100}, coverClosingSpeed{-200, 200};  // one a cover
  // Counted from when the cover is free, not from the start of its motor.
  float waitTimeForOpenCover = 1;
  float waitForShooting = 0.01f;  // once all are open
  SoundName openCoverSound;
  // Passes before the closing motor is switched on.
  float delayToClose = 0.5f;
  std::vector<Ref<WeaponPart>> laserCovers;
  std::vector<LimitState> coversOpenedState, coversClosedState;  // where each hinge then rests
  FIELDS(UniversalWeaponLaserCover, UniversalWeaponLaser, coverOpeningSpeed, coverClosingSpeed, waitTimeForOpenCover,
         waitForShooting, openCoverSound, delayToClose, laserCovers, coversOpenedState, coversClosedState)

  bool IsCoverWorking() const { return coverWorking; }
  bool IsAllCoversOpened() const { return AreCoversAt(coversOpenedState); }
  bool IsAllCoversClosed() const { return AreCoversAt(coversClosedState); }
  bool IsAllCoversDestroyed() const;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void ActivateLaser() override;
  void DeactivateLaser() override;

 private:
  Routine OpenCover(size_t cover);
  Routine SwingOpen(size_t cover);
  Routine GetReadyUncovered();
  Routine KeepFiring();
  Routine CloseCover(size_t cover);
  Routine UntilFree(size_t cover);
  bool AreCoversAt(const std::vector<LimitState>& states) const;
  void AbandonCycle();

  std::vector<Ref<HingeJoint>> coverJoints;
  std::vector<JointMotor> coverMotorOpenning, coverMotorCloseing;
  // Stays true through a shot from behind covers; without covers it is cleared as soon as the
  // laser is ready.
  bool coverWorking = false;
  bool isCoverOpening = false;  // or closing
};

}  // namespace Logic::Weapon::UniversalWeapon
